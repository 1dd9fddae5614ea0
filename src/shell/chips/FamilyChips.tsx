import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { router, usePathname } from 'expo-router';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDraftsAside } from '@/foundation/ui/edit/useAside';
import { FOOT_GAP, useReachOf, useStandAtFoot } from '@/foundation/ui/overlay/foot';
import { useWidthFrom } from '@/foundation/ui/hooks/useWidth';
import { Overlay } from '@/foundation/ui/overlay/Overlay';
import { Pill } from '@/foundation/ui/Pill';
import { c, darkNow, themed, useTheme } from '@/foundation/ui/theme';
import { WIDTH } from '@/foundation/ui/widths';
import { Guarded } from '../Guarded';
import { BirthdayParty } from './BirthdayParty';
import { useFamilyBirthdays, useWaitingGames } from './calls';
import { chipsHiddenOn, familyChips, type FamilyChip } from './chips';

const MARGIN = 12;
const ABOVE_TURN_CHIP = 68;

interface Props {
  shared: boolean;
  games?: boolean;
}

/** Points to the board games that wait for the family and, on a kitchen screen, to birthdays and unsaved drafts. */
export function FamilyChips({ shared, games }: Props) {
  useTheme();
  const route = usePathname();
  const hidden = chipsHiddenOn(route);
  const waiting = useWaitingGames(!!games && !hidden, route);
  const birthdays = useFamilyBirthdays(shared);
  const draft = useDraftsAside((drafts) => drafts.at(-1));
  const chips = [
    draft && <Chip key="draft" text={`✏️ ${draft.writer} was writing`} tone="warm" onPress={draft.goOn} />,
    ...familyChips(waiting, birthdays).map(({ key, text, tone, route }) => (
      <Chip key={key} text={text} tone={tone} onPress={() => router.push(route)} />
    )),
  ];
  return (
    <Guarded>
      {chips.some(Boolean) && !hidden && <ChipStack>{chips}</ChipStack>}
      {birthdays && <BirthdayParty info={birthdays} />}
    </Guarded>
  );
}

function ChipStack({ children }: { children: ReactNode }) {
  const { bottom, left } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const below = useReachOf('offlineChip', 'tabBar');
  // In a narrower window the turn chip reaches into the corner.
  const lift = Math.max(width < WIDTH.wide ? ABOVE_TURN_CHIP : MARGIN, below + FOOT_GAP);
  const onLayout = useStandAtFoot('familyChips', lift);
  return (
    <Overlay
      layer="familyChips"
      style={[s.corner, { paddingLeft: left + MARGIN, paddingBottom: bottom + lift }]}
    >
      <View onLayout={onLayout} style={s.stack}>
        {children}
      </View>
    </Overlay>
  );
}

function Chip({ text, tone, onPress }: Pick<FamilyChip, 'text' | 'tone'> & { onPress: () => void }) {
  const besideTiles = useWidthFrom('wide');
  return (
    <Pill
      label={text}
      numberOfLines={2}
      onPress={onPress}
      style={[s.chip, besideTiles && s.besideTiles, s[tone]]}
    />
  );
}

const tinted = (pale: string, borderColor: string) => ({
  backgroundColor: darkNow() ? c.card : pale,
  borderColor,
});

const s = themed(() => ({
  corner: { justifyContent: 'flex-end' },
  stack: { alignItems: 'flex-start', gap: FOOT_GAP, pointerEvents: 'box-none' },
  chip: { maxWidth: '70%', boxShadow: '0 2px 6px rgba(0, 0, 0, 0.15)' },
  // As wide as the home screen's left column.
  besideTiles: { maxWidth: '38%' },
  warm: tinted('#FFF4D6', c.mustard),
  party: tinted('#FDE7F3', '#C2298A'),
  game: tinted('#E5F4EA', c.basil),
}));

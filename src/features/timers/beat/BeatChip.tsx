import { View } from 'react-native';
import { useReachOf, useStandAtFoot } from '@/foundation/ui/overlay/foot';
import { Overlay } from '@/foundation/ui/overlay/Overlay';
import { LiveText } from '@/foundation/ui/text';
import { c, themed, useTheme } from '@/foundation/ui/theme';
import type { BeatRun } from './records';

const MARGIN = 16;

/** Stands in a corner of the kitchen screen between a closed race and its tokens. */
export function BeatChip({ run }: { run: Pick<BeatRun, 'emoji' | 'title'> }) {
  useTheme();
  const bottom = useReachOf('offlineChip', 'tabBar', 'familyChips');
  const onLayout = useStandAtFoot('beatChip', bottom + MARGIN);
  return (
    <Overlay layer="bars" style={[s.corner, { bottom }]}>
      <View onLayout={onLayout} style={s.chip}>
        <LiveText role="status" style={s.words}>
          {`${run.emoji} ${run.title}: tokens coming soon ⭐`}
        </LiveText>
      </View>
    </Overlay>
  );
}

const s = themed(() => ({
  corner: { alignItems: 'flex-start', justifyContent: 'flex-end', padding: MARGIN },
  chip: {
    // Leaves the other corner for the turn chip.
    maxWidth: '52%',
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 22,
    borderWidth: 2,
    borderColor: c.mustard,
    backgroundColor: c.card,
    pointerEvents: 'none',
  },
  words: { fontSize: 16, fontWeight: '800', color: c.ink },
}));

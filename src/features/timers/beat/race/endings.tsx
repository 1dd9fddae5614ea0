import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { personColor } from '@/foundation/ui/personColor';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { withEmoji } from '@/foundation/words';
import { amountOf } from '@/kits/money/words';
import { tokensAt } from '../countdown';
import type { BeatRun } from '../records';
import { useMoney } from '../useMoney';
import { starsFor, tokensOf } from '../words';
import { Big, Players, useStage } from './stage';

interface Props {
  run: BeatRun;
  onClose: () => unknown;
}

function TapToClose({ onClose, children }: Pick<Props, 'onClose'> & { children: ReactNode }) {
  return (
    <ScrollView contentContainerStyle={s.fill}>
      <Tap label="Close" onPress={onClose} pressedOpacity={1} style={[s.fill, s.stage]}>
        {children}
      </Tap>
    </ScrollView>
  );
}

export function TimeIsUp({ run, left, onClose }: Props & { left: number }) {
  const { heading, emoji, many, words } = useMoney();
  const [huge, large, note] = useStage().narrow ? [42, 28, 19] : [92, 46, 24];
  const counted = tokensAt(run, left);
  const kept = counted === null || run.state === 'running' ? counted : (run.countdownLeft ?? counted);
  return (
    <TapToClose onClose={onClose}>
      <Big size={huge}>⏰ Time’s up!</Big>
      <Big size={large}>Freeze! 🧊</Big>
      {kept !== null && <Big size={large}>{`${emoji} ${amountOf(kept, words)} left!`}</Big>}
      <Big size={large * 0.8}>{`${heading} coming soon ⭐`}</Big>
      <Players people={run.people} />
      {!!run.rules && <Big size={note}>{`${heading} for: ${run.rules}`}</Big>}
      <Big size={note}>{`Tap to close. The ${many} pop up here when they’re given.`}</Big>
    </TapToClose>
  );
}

export function Results({ run, onClose }: Props) {
  const { words } = useMoney();
  const { narrow } = useStage();
  return (
    <TapToClose onClose={onClose}>
      <Big size={narrow ? 32 : 60}>{withEmoji(run)}</Big>
      <View style={s.cards}>
        {run.people.map((person) => {
          const given = tokensOf(run, person);
          return (
            <View key={person.id} style={s.card}>
              <View style={[s.edge, { backgroundColor: personColor(person) }]} />
              <View style={[s.prize, narrow && s.low]}>
                <Text style={s.name}>{person.name}</Text>
                <Text style={s.stars}>{given > 0 ? starsFor(given) : '💪'}</Text>
                <Text style={s.amount}>{given > 0 ? amountOf(given, words) : 'Good try!'}</Text>
              </View>
            </View>
          );
        })}
      </View>
      <Big size={20}>Tap to close</Big>
    </TapToClose>
  );
}

const s = themed(() => ({
  fill: { flexGrow: 1 },
  stage: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingHorizontal: 20,
    paddingVertical: 64,
  },
  cards: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
  // The outline separates a green border from the green background.
  card: {
    width: 280,
    overflow: 'hidden',
    borderRadius: 20,
    borderWidth: 3,
    borderColor: c.card,
    backgroundColor: c.card,
  },
  edge: { height: 14 },
  prize: { flexGrow: 1, justifyContent: 'space-between', gap: 12, padding: 20 },
  low: { gap: 2, paddingVertical: 10 },
  name: { fontSize: 32, fontWeight: '900', color: c.ink, textAlign: 'center' },
  stars: { fontSize: 34, fontWeight: '800', color: c.ink, textAlign: 'center' },
  amount: { fontSize: 22, fontWeight: '800', color: c.muted, textAlign: 'center' },
}));

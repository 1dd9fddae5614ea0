import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { replaced } from '@/foundation/replaced';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { useScrollTo } from '@/foundation/ui/scroll';
import { Tap } from '@/foundation/ui/Tap';
import { Err, H } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { withEmoji } from '@/foundation/words';
import { addTimer } from '@/kits/timers/timers';
import { payShown } from './board';
import type { Chore } from './records';

interface Props {
  chore: Chore;
  half: boolean;
  onDone: () => unknown;
  onClose: () => void;
}

/** A chore's steps and its timer. It can be ticked once every step is. */
export function ChoreCard({ chore, half, onDone, onClose }: Props) {
  const [ticked, setTicked] = useState(() => chore.steps.map(() => false));
  const { target, go } = useScrollTo();
  useEffect(go, [go]);

  const count = ticked.filter(Boolean).length;
  const ready = count === ticked.length;
  const toggle = (index: number) => setTicked((steps) => replaced(steps, index, !steps[index]));
  return (
    <Card hot cardRef={target} aria-label={chore.title}>
      <View style={s.line}>
        <H style={s.grow}>{withEmoji(chore)}</H>
        <Text style={s.pay}>+{payShown(chore, half)}</Text>
      </View>
      {chore.steps.map((step, i) => (
        <Tap
          key={i}
          role="checkbox"
          label={step}
          on={ticked[i]}
          onPress={() => toggle(i)}
          style={[s.line, s.step]}
        >
          <Text style={s.box}>{ticked[i] ? '✅' : '⬜'}</Text>
          <Text style={[s.grow, s.stepText, ticked[i] && s.struck]}>{step}</Text>
        </Tap>
      ))}
      {chore.minutes > 0 && <StepTimer chore={chore} />}
      <Row>
        <Btn
          kind="primary"
          label={ready ? '✓ Done!' : `${count} of ${ticked.length} steps`}
          disabled={!ready}
          onPress={onDone}
        />
        <Btn label="Close" onPress={onClose} />
      </Row>
    </Card>
  );
}

function StepTimer({ chore }: { chore: Chore }) {
  /** The engine's answer: null once it has started the timer, else why it would not. */
  const [refusal, setRefusal] = useState<string | null>();
  const started = refusal === null;
  return (
    <Row>
      <Btn
        label={started ? '⏱ Timer started' : `⏱ Start a ${chore.minutes}-minute timer`}
        disabled={started}
        onPress={() => setRefusal(addTimer(chore.title, chore.minutes, { shared: true }))}
      />
      <Err msg={refusal} />
    </Row>
  );
}

const s = themed(() => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  pay: { fontSize: 22, fontWeight: '800', color: legible(c.basil) },
  step: { minHeight: 48 },
  box: { fontSize: 26, color: c.ink },
  stepText: { fontSize: 18, fontWeight: '600', color: c.ink },
  struck: { textDecorationLine: 'line-through', color: c.muted },
}));

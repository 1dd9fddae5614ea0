import { useState } from 'react';
import { Text } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { greenGround } from '../ground';
import type { RunStep } from '../records';

interface Props {
  step: RunStep;
  spoken: string;
  /** A tile of the downstairs grid rather than a row of a column. */
  large?: boolean;
  locked?: boolean;
  /** Ends once the step has been loaded again. */
  onPress: () => Promise<unknown>;
}

export function StepButton({ step, spoken, large, locked, onPress }: Props) {
  // A racing kid sees the tick at once, and not only when the server has answered.
  const [pressed, setPressed] = useState<boolean | null>(null);
  const done = pressed ?? step.done;

  async function flip() {
    if (pressed !== null) return;
    setPressed(!step.done);
    await onPress().finally(() => setPressed(null));
  }

  return (
    <Tap
      label={spoken}
      on={done}
      disabled={locked}
      onPress={flip}
      style={[s.step, large ? s.tile : s.row, done ? s.done : locked && s.waiting]}
    >
      <Text style={large ? s.largeEmoji : s.emoji}>{done ? '✅' : step.emoji || '⬜'}</Text>
      <Text style={[s.title, large && s.centered]}>{step.title}</Text>
    </Tap>
  );
}

const s = themed(() => ({
  step: { alignItems: 'center', gap: 12, borderRadius: 18, borderWidth: 3, borderColor: c.line },
  row: { flexDirection: 'row', minHeight: 64, paddingHorizontal: 12, backgroundColor: c.cream },
  tile: {
    flexGrow: 1,
    flexBasis: 160,
    maxWidth: 300,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 24,
    backgroundColor: c.card,
  },
  done: { borderColor: c.basil, backgroundColor: greenGround() },
  waiting: { opacity: 0.5 },
  emoji: { fontSize: 32 },
  largeEmoji: { fontSize: 64 },
  title: { flexShrink: 1, fontSize: 20, fontWeight: '800', color: c.ink },
  centered: { textAlign: 'center' },
}));

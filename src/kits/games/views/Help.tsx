import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { HUE } from '@/foundation/ui/colors';
import { Card } from '@/foundation/ui/layout';
import { useScrollTo } from '@/foundation/ui/scroll';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { useVoice } from '../voice/useVoice';
import { BigButton } from './BigButton';
import { READING, RIGHT, WRONG } from './look';

interface Props {
  lines: readonly string[];
  /** The reading stops whenever this changes. Pass the id of the play or the question. */
  hush?: unknown;
}

/** "How to play", which reads itself aloud. In a wrapping row, the open card takes a line of its own. */
export function Help({ lines, hush }: Props) {
  const [open, setOpen] = useState(false);
  const { reading, readAll, stop } = useVoice();
  const { target, go } = useScrollTo();
  useEffect(stop, [hush, stop]);

  function show(on: boolean) {
    stop();
    setOpen(on);
    if (on) go();
  }

  if (lines.length === 0) return null;
  if (!open) return <Btn label="❓🔊 How to play" onPress={() => show(true)} />;

  const read =
    reading < 0
      ? { emoji: '🔊', label: 'Read it to me', color: c.basil, style: s.read, onPress: () => readAll(lines) }
      : { emoji: '⏹', label: 'Stop', spoken: 'Stop reading', color: c.danger, style: s.stop, onPress: stop };
  return (
    <Card cardRef={target} style={s.card}>
      <BigButton {...read} emojiStyle={s.onTint} labelStyle={s.onTint} />
      <H>How to play</H>
      {lines.map((line, i) => (
        <Text key={line} style={[s.line, i === reading && s.reading]}>
          {`${i + 1}. ${line}`}
        </Text>
      ))}
      <Btn label="Got it!" kind="primary" onPress={() => show(false)} />
    </Card>
  );
}

const s = themed(() => ({
  card: { width: '100%' },
  read: { minHeight: 72, backgroundColor: RIGHT },
  stop: { minHeight: 72, backgroundColor: WRONG },
  onTint: { color: HUE.ink },
  line: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    fontSize: 17,
    lineHeight: 24,
    color: c.ink,
  },
  reading: { backgroundColor: READING, color: HUE.ink },
}));

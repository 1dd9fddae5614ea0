import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { c, themed } from '@/foundation/ui/theme';
import { BigButton, type BigButtonProps } from '@/kits/games/views/BigButton';
import type { Voice } from '@/kits/games/voice/useVoice';

/** On a phone the emoji stands above the label, so that three fit in a row and the board stays in sight. */
export function Big(props: BigButtonProps) {
  const stacked = useNarrow() && !props.filled;
  return (
    <BigButton {...(stacked && { style: s.stacked, emojiStyle: s.emoji, labelStyle: s.label })} {...props} />
  );
}

export function SayAgain({ voice, text }: { voice: Voice; text: string }) {
  return <Big emoji="🔁" label="Say it again" color={c.sky} onPress={() => voice.say(text)} />;
}

export function ToPieces({ onPress }: { onPress: () => void }) {
  return <Big emoji="🏠" label="Pieces" color={c.slate} onPress={onPress} />;
}

const s = themed(() => ({
  stacked: { flexDirection: 'column', flexGrow: 1, gap: 0, paddingHorizontal: 6 },
  emoji: { fontSize: 24 },
  label: { fontSize: 14 },
}));

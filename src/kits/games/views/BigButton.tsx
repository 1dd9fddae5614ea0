import { useState } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Tap, type TapProps } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { PRESSED } from './look';

export interface BigButtonProps extends Omit<TapProps, 'label' | 'children'> {
  emoji?: string;
  label?: string;
  /** What a screen reader says, where that is not the label. */
  spoken?: string;
  /** The border, and the fill while `filled`. */
  color?: string;
  filled?: boolean;
  /** Grows to fill the rest of its row. */
  wide?: boolean;
  emojiStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** A button for small fingers, with an emoji that a child who can't read yet can go by. */
export function BigButton(props: BigButtonProps) {
  const {
    emoji,
    label,
    spoken,
    color = c.basil,
    filled,
    wide,
    emojiStyle,
    labelStyle,
    style,
    ...tap
  } = props;
  const [pressed, setPressed] = useState(false);
  const lit = pressed && !filled && !tap.disabled;
  const ink = { color: filled ? '#fff' : lit ? HUE.ink : c.ink };
  return (
    <Tap
      label={spoken ?? label ?? emoji}
      pressedOpacity={filled ? 0.8 : 1}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      style={[
        s.button,
        { borderColor: color, backgroundColor: filled ? color : c.card },
        wide && s.wide,
        tap.disabled && s.disabled,
        style,
        lit && s.lit,
      ]}
      {...tap}
    >
      {!!emoji && <Text style={[s.emoji, ink, emojiStyle]}>{emoji}</Text>}
      {!!label && <Text style={[s.label, ink, labelStyle]}>{label}</Text>}
    </Tap>
  );
}

/** Stands beside every spoken instruction. */
export function SayAgain({ voice, text }: { voice: { say: (text: string) => void }; text: string }) {
  return <BigButton emoji="🔁" label="Say it again" color={c.sky} onPress={() => voice.say(text)} />;
}

const s = themed(() => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 64,
    minWidth: 64,
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderRadius: 18,
    borderWidth: 3,
  },
  wide: { flexGrow: 1 },
  disabled: { opacity: 0.5 },
  lit: { backgroundColor: PRESSED },
  emoji: { fontSize: 32 },
  label: { flexShrink: 1, fontSize: 19, fontWeight: '800' },
}));

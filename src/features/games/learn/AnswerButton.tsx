import { useState, type ReactNode } from 'react';
import { HUE } from '@/foundation/ui/colors';
import { Tap, type TapProps } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { PRESSED, RIGHT, WRONG } from '@/kits/games/views/look';

interface Props extends Omit<TapProps, 'children'> {
  mark?: 'picked' | 'right' | 'wrong';
  /** The voice is reading it. */
  lit?: boolean;
  /** Gets the text colour that can be read on the button as it is now. */
  children: (ink: string) => ReactNode;
}

/** A big thing to tap. A picked one is outlined at once, and turns green or red when it has been marked. */
export function AnswerButton({ mark, lit, style, children, ...tap }: Props) {
  const [down, setDown] = useState(false);
  const pressed = down && !tap.disabled;
  return (
    <Tap
      pressedOpacity={1}
      onPressIn={() => setDown(true)}
      onPressOut={() => setDown(false)}
      style={[s.button, lit && s.lit, pressed && s.pressed, mark && s[mark], style]}
      {...tap}
    >
      {children(mark || pressed ? HUE.ink : c.ink)}
    </Tap>
  );
}

const s = themed(() => ({
  button: {
    minHeight: 96,
    padding: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 4,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  lit: { borderColor: c.mustard },
  pressed: { backgroundColor: PRESSED },
  picked: { borderColor: HUE.ink, backgroundColor: PRESSED },
  right: { borderColor: c.basil, backgroundColor: RIGHT },
  wrong: { borderColor: c.danger, backgroundColor: WRONG },
}));

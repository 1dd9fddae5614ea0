import { c, themed } from '@/foundation/ui/theme';
import { BigButton, type BigButtonProps } from '@/kits/games/views/BigButton';

/** A puzzle's tool. While `on`, it is filled with its colour. */
export function Big({ small, style, ...button }: BigButtonProps & { small?: boolean }) {
  return (
    <BigButton
      {...button}
      filled={button.on}
      emojiStyle={small ? s.smallEmoji : s.emoji}
      labelStyle={s.label}
      style={[s.button, small && s.small, button.on && s.on, button.disabled && s.disabled, style]}
    />
  );
}

const s = themed(() => ({
  button: { minWidth: 60, minHeight: 60, paddingHorizontal: 10, gap: 6 },
  small: { minWidth: 52, minHeight: 52, paddingHorizontal: 6, paddingVertical: 0, borderRadius: 16 },
  on: { borderColor: c.ink },
  disabled: { opacity: 0.4 },
  emoji: { fontSize: 30 },
  smallEmoji: { fontSize: 26 },
  label: { fontSize: 18 },
}));

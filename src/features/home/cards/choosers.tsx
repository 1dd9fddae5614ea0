import { useState } from 'react';
import { PhotoImage } from '@/features/media/photos/PhotoImage';
import { Btn } from '@/foundation/ui/Btn';
import { HUE } from '@/foundation/ui/colors';
import { EmojiPicker } from '@/foundation/ui/EmojiPicker';
import { Labelled } from '@/foundation/ui/Labelled';
import { Row } from '@/foundation/ui/layout';
import { Pill } from '@/foundation/ui/Pill';
import { c, darkNow, themed } from '@/foundation/ui/theme';
import { PhotoPicker } from './PhotoPicker';
import { THEMES } from './themes';

const CARD_PICTURES = '💕 ❤️ 🎂 🎈 🎉 🌟 ⭐ 🙏 🤗 👋 😊 😘 🌈 🌸 🌻 🦄 🐶 🐱 🦖 🚀 ⚽ 🍕 🍦 🏆'.split(' ');

interface Props<Value> {
  value: Value;
  onChange: (value: Value) => void;
}

export function ThemeChooser({ value, onChange }: Props<string>) {
  return (
    <Row style={s.row}>
      {THEMES.map(({ key, emoji, name, bg }) => (
        <Pill
          key={key}
          label={`${emoji} ${name}`}
          on={key === value}
          onPress={() => onChange(key)}
          style={[
            s.theme,
            { backgroundColor: bg, borderColor: bg },
            key === value ? s.chosenTheme : s.otherTheme,
          ]}
          textStyle={s.themeName}
        />
      ))}
    </Row>
  );
}

/** A second tap on the chosen picture goes back to the theme's own. */
export function PictureChooser({ value, onChange }: Props<string>) {
  return (
    <Labelled label="Picture">
      <EmojiPicker
        emoji={CARD_PICTURES}
        spoken="Picture"
        color={c.tomato}
        value={value}
        onChange={onChange}
      />
    </Labelled>
  );
}

export function PhotoChooser({ value, onChange }: Props<string | null>) {
  const [picking, setPicking] = useState(false);
  return (
    <Row>
      {!!value && <PhotoImage p={{ id: value, kind: 'photo' }} size="thumb" style={s.thumb} />}
      <Btn label={value ? 'Change the photo' : '🖼 Add a family photo'} onPress={() => setPicking(true)} />
      {!!value && <Btn label="No photo" onPress={() => onChange(null)} />}
      {picking && (
        <PhotoPicker
          onClose={() => setPicking(false)}
          onPick={({ id }) => {
            onChange(id);
            setPicking(false);
          }}
        />
      )}
    </Row>
  );
}

const s = themed(() => ({
  row: { gap: 6 },
  theme: { borderWidth: 3 },
  chosenTheme: { borderColor: c.ink },
  // The unchosen pills are dimmed in the dark theme, where the chosen one's pale border alone doesn't show.
  otherTheme: { opacity: darkNow() ? 0.6 : 1 },
  themeName: { color: HUE.ink },
  thumb: { width: 72, height: 72, borderRadius: 12 },
}));

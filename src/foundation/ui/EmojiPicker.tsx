import { Text } from 'react-native';
import { Row } from './layout';
import { Tap } from './Tap';
import { c, legible, themed } from './theme';

/** An emoji's size, as a share of its button's side. */
const EMOJI_SHARE = 0.54;

interface Props {
  emoji: readonly string[];
  value: string;
  /** A second tap on the chosen one gives the empty text. */
  onChange: (emoji: string) => unknown;
  /** The frame of the chosen one. */
  color: string;
  size?: number;
  /** What a screen reader says before each. */
  spoken?: string;
}

/** Square emoji buttons of which one, or none, is chosen. */
export function EmojiPicker({ emoji, value, onChange, color, size = 48, spoken }: Props) {
  const chosen = [s.chosen, { borderColor: legible(color) }];
  return (
    <Row style={s.row}>
      {emoji.map((one) => (
        <Tap
          key={one}
          label={spoken && `${spoken} ${one}`}
          on={one === value}
          onPress={() => onChange(one === value ? '' : one)}
          style={[s.button, { width: size, height: size }, one === value && chosen]}
        >
          <Text style={[s.emoji, { fontSize: Math.round(size * EMOJI_SHARE) }]}>{one}</Text>
        </Tap>
      ))}
    </Row>
  );
}

const s = themed(() => ({
  row: { gap: 6 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 2,
    borderColor: c.line,
  },
  chosen: { borderWidth: 3, backgroundColor: c.card },
  emoji: { color: c.ink },
}));

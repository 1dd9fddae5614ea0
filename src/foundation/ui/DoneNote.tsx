import { Text } from 'react-native';
import { c, legible, themed } from './theme';

/** Says what an action has just done. */
export function DoneNote({ text }: { text: string }) {
  return (
    <Text role="alert" selectable style={s.note}>
      {text}
    </Text>
  );
}

const s = themed(() => ({
  note: { fontSize: 18, lineHeight: 24, fontWeight: '800', color: legible(c.basil) },
}));

import { View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import type { AssistantTurn } from '../records';

interface Props {
  turn: AssistantTurn;
  onUndo: (changeId: string) => Promise<unknown>;
  onRead: (text: string) => void;
}

export function Bubble({ turn: { role, text, changes }, onUndo, onRead }: Props) {
  if (role === 'user') {
    return (
      <View style={[s.bubble, s.question]}>
        <P selectable style={[s.words, s.white]}>
          {text}
        </P>
      </View>
    );
  }
  return (
    <View style={[s.bubble, s.answer]}>
      <P selectable style={s.words}>
        {text}
      </P>
      {changes?.map(({ id, summary, undone }) => (
        <Row key={id} style={s.change}>
          <P muted style={[s.summary, undone && s.struck]}>{`✏️ ${summary}`}</P>
          {!undone && <Btn label="Undo" style={s.small} onPress={() => onUndo(id)} />}
        </Row>
      ))}
      <Row>
        <Btn label="🔊 Read it" style={s.small} onPress={() => onRead(text)} />
      </Row>
    </View>
  );
}

const s = themed(() => ({
  bubble: { maxWidth: '88%', gap: 8, paddingHorizontal: 14, paddingVertical: 10, borderRadius: 18 },
  question: { alignSelf: 'flex-end', borderBottomRightRadius: 4, backgroundColor: c.sky },
  answer: {
    alignSelf: 'flex-start',
    borderBottomLeftRadius: 4,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  words: { fontSize: 17, lineHeight: 24 },
  white: { color: '#fff' },
  change: { flexWrap: 'nowrap' },
  summary: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
  small: { minHeight: 44, paddingHorizontal: 14, paddingVertical: 6 },
}));

import { Text } from 'react-native';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { Row } from '@/foundation/ui/layout';
import { LiveText } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { READING } from '@/kits/games/views/look';
import type { PartFields, QuestionPart } from '../records';

interface WordsLook {
  /** The voice reads it. */
  lit: boolean;
  news: boolean;
}

export function Words({ k, text, lit, news }: QuestionPart<'text' | 'big' | 'story'> & WordsLook) {
  return (
    <LiveText role={news ? 'status' : undefined} style={[s.words, s[k], lit && s.lit]}>
      {text}
    </LiveText>
  );
}

export function Emoji({ text }: PartFields['emoji']) {
  return <Text style={s.emoji}>{text}</Text>;
}

export function Count({ n, emoji }: PartFields['count']) {
  return (
    <Row style={s.count}>
      {range(n).map((i) => (
        <Text key={i} style={s.counted}>
          {emoji}
        </Text>
      ))}
    </Row>
  );
}

export function Grid({ cells }: PartFields['grid']) {
  return (
    <Row style={s.grid}>
      {cells.map((cell, i) => (
        <Text key={i} style={s.cell}>
          {cell}
        </Text>
      ))}
    </Row>
  );
}

const s = themed(() => ({
  words: { paddingHorizontal: 8, borderRadius: 10, textAlign: 'center', color: c.ink },
  text: { fontSize: 22, fontWeight: '700' },
  big: { fontSize: 44, fontWeight: '800' },
  story: { maxWidth: 760, fontSize: 22, lineHeight: 30, fontStyle: 'italic' },
  lit: { backgroundColor: READING, color: HUE.ink },
  emoji: { fontSize: 110, textAlign: 'center', color: c.ink },
  count: { maxWidth: 520, justifyContent: 'center', gap: 6 },
  counted: { fontSize: 44 },
  grid: { width: 210, gap: 0 },
  cell: { width: 70, fontSize: 48, lineHeight: 66, textAlign: 'center', color: c.ink },
}));

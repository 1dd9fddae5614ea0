import { Text, View } from 'react-native';
import { fmtAt } from '@/foundation/clock/familyTime';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import type { GreetingCard } from './records';
import { pictureOf, themeOf } from './themes';

const WHEN = {
  weekday: 'short',
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
} as const;

interface Props {
  card: GreetingCard;
  onShow: () => void;
  onDelete: () => unknown;
}

export function SentCard({ card, onShow, onDelete }: Props) {
  const title = (card.to ? `For ${card.to}` : 'A card') + (card.from ? ` · from ${card.from}` : '');
  return (
    <Card aria-label={title}>
      <Row style={s.row}>
        <View style={[s.picture, { backgroundColor: themeOf(card).bg }]}>
          <Text style={s.emoji}>{pictureOf(card)}</Text>
        </View>
        <View style={s.words}>
          <P bold numberOfLines={1}>
            {title}
          </P>
          <P numberOfLines={2}>{card.message}</P>
          <P muted style={s.state}>
            {fmtAt(card.at, WHEN)} · {card.seenAt ? 'seen\u00A0✓' : 'waiting on the kitchen screen'}
          </P>
        </View>
        <Row>
          <Btn label="Show" onPress={onShow} />
          {card.canDelete && <Btn label="Delete" onPress={onDelete} />}
        </Row>
      </Row>
    </Card>
  );
}

const s = themed(() => ({
  row: { gap: 12, justifyContent: 'flex-end' },
  picture: { width: 60, height: 60, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 32 },
  words: { flex: 1, minWidth: 180 },
  state: { fontSize: 14 },
}));

import { useState } from 'react';
import { Animated, Text, View, type ViewProps } from 'react-native';
import { t } from '@/foundation/language/t';
import { Dot } from '@/foundation/ui/marks';
import { H, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { hc } from '../kit/colors';
import { CardView, type CardActions } from './CardView';
import { COL_LOOKS } from './looks';
import { MovingGroup } from './MovingGroup';
import { cardsIn } from './moves';
import { COLS, type BoardCard, type Col } from './records';

const GAP = 12;

export function Columns({ cards, wide, ...actions }: { cards: BoardCard[]; wide: boolean } & CardActions) {
  const [width, setWidth] = useState(0);
  return (
    <View style={[s.columns, wide && s.sideBySide]}>
      {COLS.map((col) => (
        <Column
          key={col}
          col={col}
          cards={cardsIn(cards, col)}
          step={wide ? width + GAP : 0}
          style={wide && s.share}
          onLayout={col === 'todo' ? ({ nativeEvent }) => setWidth(nativeEvent.layout.width) : undefined}
          {...actions}
        />
      ))}
    </View>
  );
}

interface ColumnProps extends CardActions, Pick<ViewProps, 'style' | 'onLayout'> {
  col: Col;
  cards: BoardCard[];
  step: number;
}

function Column({ col, cards, style, onLayout, ...cardProps }: ColumnProps) {
  const [layer] = useState(() => new Animated.Value(0));
  const { name, color, empty } = COL_LOOKS[col];
  return (
    <MovingGroup
      role="region"
      aria-label={t(name)}
      onLayout={onLayout}
      style={[s.column, style, { zIndex: layer }]}
    >
      <View style={s.header}>
        <Dot color={color} />
        <H style={s.name}>{t(name)}</H>
        <Text style={s.count}>{cards.length}</Text>
      </View>
      {cards.length === 0 ? (
        <P muted>{t(empty)}</P>
      ) : (
        <View role="list" style={s.cards}>
          {cards.map((card) => (
            <CardView key={card.id} card={card} columnLayer={layer} {...cardProps} />
          ))}
        </View>
      )}
    </MovingGroup>
  );
}

const s = themed(() => ({
  columns: { gap: GAP },
  sideBySide: { flexDirection: 'row' },
  share: { flex: 1, minHeight: 260 },
  column: { gap: 10, padding: 12, borderRadius: 18, backgroundColor: hc.soft },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { fontSize: 18 },
  count: { fontSize: 16, fontWeight: '700', color: c.muted },
  cards: { gap: 8 },
}));

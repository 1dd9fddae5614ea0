import { useState } from 'react';
import { Text, type Animated } from 'react-native';
import { t } from '@/foundation/language/t';
import { Badge } from '@/foundation/ui/Badge';
import { SIDEWAYS_DRAG } from '@/foundation/ui/DragSurface';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { dueText, isLate } from '../kit/due';
import { SignBtn } from '../kit/list/SignBtn';
import { COL_LOOKS } from './looks';
import { MovingGroup } from './MovingGroup';
import { dropCol, NEXT_COL } from './moves';
import type { BoardCard, Col } from './records';
import { useSideDrag } from './useSideDrag';

/** Each is given only to a viewer who may do it. */
export interface CardActions {
  onMove?: (card: BoardCard, col: Col) => unknown;
  onEdit?: (card: BoardCard) => void;
}

interface Props extends CardActions {
  card: BoardCard;
  /** From one column to the next; 0 while they are stacked. */
  step: number;
  /** The column's z-index, raised while a card is dragged so that the card passes over the other columns. */
  columnLayer: Animated.Value;
}

export function CardView({ card, step, columnLayer, onMove, onEdit }: Props) {
  const [lifted, setLifted] = useState(false);
  const drag = useSideDrag({
    onLift(up) {
      setLifted(up);
      columnLayer.setValue(Number(up));
    },
    onDrop(dx) {
      const col = dropCol(card.col, dx, step);
      if (col !== card.col) onMove?.(card, col);
    },
  });
  const draggable = step > 0 && !!onMove;
  const done = card.col === 'done';
  const next = NEXT_COL[card.col];

  return (
    <MovingGroup
      role="listitem"
      aria-label={card.title}
      {...(draggable && drag.panHandlers)}
      style={[
        s.card,
        draggable && SIDEWAYS_DRAG,
        lifted && s.lifted,
        { borderLeftColor: COL_LOOKS[card.col].color, transform: [{ translateX: drag.x }] },
      ]}
    >
      <Tap
        label={`${card.title}: ${t('move to {col}', { col: t(COL_LOOKS[next].name) })}`}
        also={[card.note, card.due && dueText(card.due)]}
        disabled={!onMove}
        onPress={() => !drag.isDragging() && onMove?.(card, next)}
        style={s.body}
      >
        <Text style={[s.title, done && s.doneTitle]}>{card.title}</Text>
        {!!card.note && (
          <Text numberOfLines={2} style={s.note}>
            {card.note}
          </Text>
        )}
        {!!card.due && (
          <Badge
            text={dueText(card.due)}
            color={isLate(card.due) && !done ? c.danger : undefined}
            style={s.due}
          />
        )}
      </Tap>
      {onEdit && <SignBtn sign="⋯" spoken={t('Change')} onPress={() => onEdit(card)} />}
    </MovingGroup>
  );
}

const s = themed(() => ({
  card: {
    flexDirection: 'row',
    borderRadius: 14,
    borderWidth: 2,
    borderLeftWidth: 8,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  lifted: { zIndex: 1, opacity: 0.9, boxShadow: '0 6px 16px rgba(0, 0, 0, 0.25)' },
  body: { flex: 1, gap: 6, padding: 12 },
  title: { fontSize: 18, fontWeight: '700', color: c.ink },
  doneTitle: { color: c.muted, textDecorationLine: 'line-through' },
  due: { alignSelf: 'flex-start' },
  note: { fontSize: 14, color: c.muted },
}));

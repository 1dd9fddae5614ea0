import { clamp } from '@/foundation/clamp';
import { COLS, type BoardCard, type BoardPage, type Col } from './records';

/** Where a tap sends a card. */
export const NEXT_COL: Record<Col, Col> = { todo: 'doing', doing: 'done', done: 'todo' };

const DRAG_SLOP = 10;
const SIDEWAYS_RATIO = 1.5;

export function cardsIn(cards: BoardCard[], col: Col): BoardCard[] {
  return cards.filter((card) => card.col === col).sort((a, b) => a.sort - b.sort);
}

/** Shows a move before the server confirms it: the card goes last in its column, or first in Done. */
export function withCardIn(board: BoardPage, cardId: string, col: Col): BoardPage {
  const sort = col === 'done' ? -1 : 9999;
  return { ...board, cards: board.cards.map((card) => (card.id === cardId ? { ...card, col, sort } : card)) };
}

/** Only a clearly sideways move is a drag, so that the page still scrolls. */
export function startsDrag(dx: number, dy: number): boolean {
  return Math.abs(dx) > DRAG_SLOP && Math.abs(dx) > SIDEWAYS_RATIO * Math.abs(dy);
}

/** The column nearest to where a card was let go. `step` is a column's width with its gap. */
export function dropCol(from: Col, dx: number, step: number): Col {
  const index = Math.round(COLS.indexOf(from) + dx / step);
  return COLS[clamp(index, 0, COLS.length - 1)] ?? from;
}

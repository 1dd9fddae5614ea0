import { same } from '@/foundation/ui/edit/cardEdit';
import type { BoardItem, ColourOp } from '../records';

type Mark = BoardItem | ColourOp;

const isBoardFill = (mark: Mark) => 'k' in mark && mark.k === 'fill';
const isOfSameArea = (fill: Mark, other: Mark) =>
  isBoardFill(other) && 'p' in fill && 'p' in other && same(fill.p, other.p);

/**
 * The marks with one more. Another fill of the same area of a board replaces the earlier one, and the same fill twice
 * in a row counts once, so that trying out colours does not use up the board.
 */
export function withMark<M extends Mark>(marks: readonly M[], mark: M): readonly M[] {
  if (!isBoardFill(mark)) return 'f' in mark && same(marks.at(-1), mark) ? marks : [...marks, mark];
  if (same(marks.findLast(isBoardFill), mark)) return marks;
  if (!marks.some((other) => isOfSameArea(mark, other))) return [...marks, mark];

  // Fills lie under the rest, so only their own order counts. The rest keep their places, and are not redrawn.
  const fills = [...marks.filter((other) => isBoardFill(other) && !isOfSameArea(mark, other)), mark];
  return marks.flatMap((other) => (isBoardFill(other) ? fills.splice(0, 1) : [other]));
}

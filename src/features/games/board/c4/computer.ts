import { pickOne, type Random } from '@/foundation/random';
import type { Side } from '../turns';
import { c4Line, c4Row, type C4Cells } from './rules';

const MIDDLE_FIRST = [3, 2, 4, 1, 5, 0, 6];
const TAKES_MIDDLE = 0.7;

/** Yellow wins if it can, blocks if it must, and otherwise mostly keeps to the middle. */
export function cpuCol(b: C4Cells, random: Random = Math.random): number {
  const open = MIDDLE_FIRST.filter((column) => c4Row(b, column) >= 0);
  const winFor = (side: Side) => open.find((column) => c4Line(b, [c4Row(b, column), column], side));
  const urgent = winFor(1) ?? winFor(0);
  if (urgent !== undefined) return urgent;
  const [central = 0] = open;
  return random() < TAKES_MIDDLE ? central : pickOne(open, random);
}

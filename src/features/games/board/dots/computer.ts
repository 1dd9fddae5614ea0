import { mix, pickOne, type Random } from '@/foundation/random';
import { boxesBy, dotsEdges, sidesDrawn, type DotsMove, type DotsState } from './rules';

/** The computer takes any box it can, and avoids giving one away. It does not count chains. */
export function dotsCpu({ R, taken }: DotsState, random: Random = Math.random): DotsMove {
  const free = dotsEdges(R).filter((line) => !(line in taken));
  const besideBoxWith = (drawn: number, line: string) =>
    boxesBy(line, R).some((box) => sidesDrawn(taken, box) === drawn);

  const e =
    free.find((line) => besideBoxWith(3, line)) ??
    mix(free, random).find((line) => !besideBoxWith(2, line)) ??
    pickOne(free, random);
  return { e };
}

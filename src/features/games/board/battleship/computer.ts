import { mix, pickOne, type Random } from '@/foundation/random';
import { BOARD_SIDE, isDark, type Square } from '../squares';
import { cellOf, CELLS, isHit, SEEN, seenAt, squareOf, type Sea } from './sea';

// prettier-ignore
const ACROSS: Square[] = [[0, -1], [0, 1]];
// prettier-ignore
const UP_AND_DOWN: Square[] = [[-1, 0], [1, 0]];

/** The first cell beyond the run of hits in that direction, if it is on the board and has not been fired at. */
function pastHits(sea: Sea, [row, column]: Square, way: Square): number | undefined {
  const next: Square = [row + way[0], column + way[1]];
  if (next.some((place) => place < 0 || place >= BOARD_SIDE)) return undefined;
  const cell = cellOf(next);
  if (isHit(sea, cell)) return pastHits(sea, next, way);
  return sea.shot[cell] ? undefined : cell;
}

/** Two hits side by side tell which way the ship lies. */
function waysFrom([row, column]: Square, wounded: Square[]): Square[] {
  const neighbour = wounded.find(([r, c]) => Math.abs(r - row) + Math.abs(c - column) === 1);
  if (!neighbour) return [...ACROSS, ...UP_AND_DOWN];
  return neighbour[0] === row ? ACROSS : UP_AND_DOWN;
}

/** Finishes off a wounded ship, or else hunts on every second cell, since no ship is shorter than two. */
export function cpuShot(sea: Sea, random: Random = Math.random): number {
  const wounded = CELLS.filter((cell) => seenAt(sea, cell) === SEEN.hit).map(squareOf);
  for (const hit of mix(wounded, random)) {
    for (const way of mix(waysFrom(hit, wounded), random)) {
      const target = pastHits(sea, hit, way);
      if (target !== undefined) return target;
    }
  }

  const open = CELLS.filter((cell) => !sea.shot[cell]);
  const everySecond = open.filter((cell) => !isDark(squareOf(cell)));
  return pickOne(everySecond.length > 0 ? everySecond : open, random);
}

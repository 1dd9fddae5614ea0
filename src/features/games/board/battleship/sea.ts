import { rnd, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { BOARD_SIDE, type Square } from '../squares';

/** The ships' lengths. A ship goes by its place in this list. */
export const FLEET = [4, 3, 3, 2, 2];

export const WATER = -1;

/** A sea's cells, row by row. */
export const CELLS = range(BOARD_SIDE * BOARD_SIDE);

export interface Sea {
  /** The ship on each cell, or `WATER`. */
  ship: readonly number[];
  /** Whether each cell has been fired at. */
  shot: readonly boolean[];
}

const TRIES = 200;

export const cellOf = ([row, column]: Square) => row * BOARD_SIDE + column;
export const squareOf = (cell: number): Square => [Math.floor(cell / BOARD_SIDE), cell % BOARD_SIDE];

function findBerth(ship: readonly number[], length: number, random: Random): number[] | undefined {
  const starts = BOARD_SIDE + 1 - length;
  for (let tries = 0; tries < TRIES; tries++) {
    const across = random() < 0.5;
    const row = rnd(across ? BOARD_SIDE : starts, random);
    const column = rnd(across ? starts : BOARD_SIDE, random);
    const cells = range(length).map((k) => cellOf(across ? [row, column + k] : [row + k, column]));
    if (cells.every((cell) => ship[cell] === WATER)) return cells;
  }
  return undefined;
}

/** Ships may touch, but never overlap. */
export function placeFleet(random: Random = Math.random): Sea {
  const ship = CELLS.map(() => WATER);
  for (const [index, length] of FLEET.entries()) {
    const berth = findBerth(ship, length, random);
    if (!berth) return placeFleet(random);
    for (const cell of berth) ship[cell] = index;
  }
  return { ship, shot: CELLS.map(() => false) };
}

export const shipAt = (sea: Sea, cell: number) => sea.ship[cell] ?? WATER;

export const isHit = (sea: Sea, cell: number) => !!sea.shot[cell] && shipAt(sea, cell) !== WATER;

export const isSunk = (sea: Sea, index: number) =>
  CELLS.every((cell) => sea.ship[cell] !== index || sea.shot[cell]);

export const afloat = (sea: Sea) => FLEET.filter((_, index) => !isSunk(sea, index)).length;

/** All that an enemy may know of a cell. */
export const SEEN = { unknown: 0, miss: 1, hit: 2, sunk: 3 } as const;

export type Seen = (typeof SEEN)[keyof typeof SEEN];

export function seenAt(sea: Sea, cell: number): Seen {
  if (!sea.shot[cell]) return SEEN.unknown;
  if (!isHit(sea, cell)) return SEEN.miss;
  return isSunk(sea, shipAt(sea, cell)) ? SEEN.sunk : SEEN.hit;
}

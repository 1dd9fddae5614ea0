import { range } from '@/foundation/range';
import {
  corners,
  inside,
  kindOf,
  outlineOf,
  PIECES,
  type Corner,
  type PieceId,
  type TangramPuzzle,
} from './TangramGeometry';

type Target = TangramPuzzle['at'][number];

// Pieces lie on a grid of half units, and their slanted edges run along its diagonals. So a piece covers each
// of the four triangles of a grid square wholly or not at all, and one point in each stands for it.

const SQUARE = 0.5;
const EIGHTH = 0.125;
const IN_SQUARE: readonly Corner[] = [
  [2 * EIGHTH, EIGHTH],
  [EIGHTH, 2 * EIGHTH],
  [3 * EIGHTH, 2 * EIGHTH],
  [2 * EIGHTH, 3 * EIGHTH],
];
const LONGEST_PIECE = 4;
const LINES = range(LONGEST_PIECE / SQUARE).map((i) => i * SQUARE);
const IN_BOX = LINES.flatMap((top) =>
  LINES.flatMap((left) => IN_SQUARE.map(([x, y]): Corner => [left + x, top + y])),
);

/** Points are numbered row by row, so moving a piece adds the same number to all of its points. */
const PER_ROW = 256;
const numberOf = ([x, y]: Corner) => (y * PER_ROW + x) / EIGHTH;
const pointOf = (n: number) => ({ x: (n % PER_ROW) * EIGHTH, y: Math.floor(n / PER_ROW) * EIGHTH });
const ascending = (a: number, b: number) => a - b;

function pointsOf({ id, rot, flip, x, y }: Target): number[] {
  const outline = corners({ rot, flip, x: 0, y: 0 }, kindOf(id));
  const covered = IN_BOX.filter((point) => inside(point, outline));
  return covered.map((point) => numberOf(point) + numberOf([x, y])).sort(ascending);
}

/** The piece in each turn that looks different. */
function turnsOf(id: PieceId) {
  const turns = [false, true].flatMap((flip) => range(4).map((rot) => ({ id, rot, flip, x: 0, y: 0 })));
  const different = new Map(turns.map((turn) => [outlineOf(id, turn), turn]));
  return [...different.values()].map((turn) => ({ turn, points: pointsOf(turn) }));
}

/** Every way to fill the figure's shadow with the seven pieces, such as its mirror image. */
export function solutionsOf(puzzle: TangramPuzzle): TangramPuzzle[] {
  const pieces = PIECES.map(({ id, k }) => ({ k, turns: turnsOf(id) }));
  const shadow = puzzle.at.flatMap(pointsOf).sort(ascending);
  const free = new Set(shadow);
  const solutions: TangramPuzzle[] = [];

  /** Whichever piece covers the first free point does so with its own first point. */
  function fill(loose: typeof pieces, at: Target[]) {
    const first = shadow.find((point) => free.has(point));
    if (first === undefined) return void solutions.push({ ...puzzle, at });
    // Trying both of two equal pieces would only find each solution twice.
    const onePerKind = loose.filter((piece) => piece === loose.find(({ k }) => k === piece.k));

    for (const piece of onePerKind) {
      const others = loose.filter((other) => other !== piece);
      for (const { turn, points } of piece.turns) {
        const shift = first - (points[0] ?? 0);
        if (!points.every((point) => free.has(point + shift))) continue;
        for (const point of points) free.delete(point + shift);
        fill(others, [...at, { ...turn, ...pointOf(shift) }]);
        for (const point of points) free.add(point + shift);
      }
    }
  }

  fill(pieces, []);
  return solutions;
}

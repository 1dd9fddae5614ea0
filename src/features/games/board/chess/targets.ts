import { sameSquare, type Grid, type Square } from '../squares';
import { colourOf, kindOf, type Colour, type Kind, type Piece } from './pieces';

/** Eight rows of eight in a game, fewer in a lesson. An empty text is an empty square. */
export type ChessCells = Grid<Piece | ''>;

// The order of these is the order of the moves, which the computer's choices depend on.
// prettier-ignore
const STRAIGHT: Square[] = [[1, 0], [-1, 0], [0, 1], [0, -1]];
// prettier-ignore
const SLANTED: Square[] = [[1, 1], [1, -1], [-1, 1], [-1, -1]];
// prettier-ignore
const HOPS: Square[] = [[1, 2], [2, 1], [-1, 2], [-2, 1], [1, -2], [2, -1], [-1, -2], [-2, -1]];
// prettier-ignore
const STEPS: Square[] = [[1, 1], [1, 0], [1, -1], [0, 1], [0, -1], [-1, 1], [-1, 0], [-1, -1]];

const WAYS = { n: HOPS, k: STEPS, r: STRAIGHT, b: SLANTED, q: [...STRAIGHT, ...SLANTED] };

const forwardOf = (colour: Colour) => (colour === 'w' ? -1 : 1);

/** Undefined off the board. Asking an array for a negative index is slow, and this runs for every move. */
function at(b: ChessCells, row: number, column: number): Piece | '' | undefined {
  return row < 0 || column < 0 ? undefined : b[row]?.[column];
}

function pawnTargets(b: ChessCells, ep: Square | null, from: Square, colour: Colour, attackOnly: boolean) {
  const [row, column] = from;
  const forward = forwardOf(colour);
  const targets: Square[] = [];

  if (!attackOnly && at(b, row + forward, column) === '') {
    targets.push([row + forward, column]);
    const atStart = row === (colour === 'w' ? b.length - 2 : 1);
    if (atStart && at(b, row + 2 * forward, column) === '') targets.push([row + 2 * forward, column]);
  }
  for (const aside of [-1, 1]) {
    const slant: Square = [row + forward, column + aside];
    const cell = at(b, slant[0], slant[1]);
    if (cell === undefined) continue;
    const takes = cell !== '' && colourOf(cell) !== colour && kindOf(cell) !== undefined;
    if (attackOnly || takes || sameSquare(ep, slant)) targets.push(slant);
  }
  return targets;
}

/** Where a piece could go, ignoring check. Castling is left out. */
export function pseudo(
  b: ChessCells,
  ep: Square | null,
  row: number,
  column: number,
  attackOnly = false,
): Square[] {
  const piece = at(b, row, column);
  const kind = kindOf(piece);
  if (!piece || !kind) return [];
  const colour = colourOf(piece);
  if (kind === 'p') return pawnTargets(b, ep, [row, column], colour, attackOnly);

  const reach = kind === 'n' || kind === 'k' ? 1 : Infinity;
  const targets: Square[] = [];
  for (const way of WAYS[kind]) {
    for (let far = 1; far <= reach; far++) {
      const to: Square = [row + way[0] * far, column + way[1] * far];
      const cell = at(b, to[0], to[1]);
      if (cell === undefined || (cell && colourOf(cell) === colour)) break;
      targets.push(to);
      if (cell) break;
    }
  }
  return targets;
}

/** Looks outwards from the square, which is much quicker than asking every piece for its targets. */
export function attacked(b: ChessCells, row: number, column: number, by: Colour): boolean {
  const theirs = (cell: Piece | '' | undefined) => (cell && colourOf(cell) === by ? kindOf(cell) : undefined);

  const pawnRow = row - forwardOf(by);
  if (theirs(at(b, pawnRow, column - 1)) === 'p' || theirs(at(b, pawnRow, column + 1)) === 'p') return true;

  // Only a pawn attacks a square that its own side stands on.
  if (at(b, row, column)?.[0] === by) return false;
  if (HOPS.some((hop) => theirs(at(b, row + hop[0], column + hop[1])) === 'n')) return true;

  return STEPS.some((way) => {
    let far = 1;
    while (at(b, row + way[0] * far, column + way[1] * far) === '') far++;
    const kind = theirs(at(b, row + way[0] * far, column + way[1] * far));
    const slider = way[0] === 0 || way[1] === 0 ? 'r' : 'b';
    return kind === 'q' || kind === slider || (kind === 'k' && far === 1);
  });
}

/** The squares of a colour's pieces, row by row. */
export function squaresOf(b: ChessCells, colour: Colour): Square[] {
  const squares: Square[] = [];
  b.forEach((cells, row) =>
    cells.forEach((cell, column) => cell && colourOf(cell) === colour && squares.push([row, column])),
  );
  return squares;
}

/** The kinds of the pieces that attack a square, in board order. */
export function attackers(b: ChessCells, row: number, column: number, by: Colour): Kind[] {
  return squaresOf(b, by)
    .filter((from) => pseudo(b, null, ...from, true).some((to) => sameSquare(to, [row, column])))
    .flatMap((from) => kindOf(at(b, ...from)) ?? []);
}

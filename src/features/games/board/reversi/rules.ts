/*
 * Holds the rules of reversi as pure functions on a position. `flips` is the base of them all: a
 * move is legal when it turns over at least one disc, so the list of moves, the refusal of a move,
 * the skipped turn and the end of the game all follow from it.
 */
import {
  ALL_SQUARES,
  BOARD_SIDE,
  cellAt,
  gridOf,
  runFrom,
  withCells,
  type Grid,
  type Square,
} from '../squares';
import { accepted, endByScore, other, refused } from '../turns';
import type { End, MoveOutcome, Pair, Side } from '../turns';

export const EMPTY = -1;

type Cells = Grid<Side | typeof EMPTY>;

export interface ReversiState {
  b: Cells;
  turn: Side;
  last?: Square;
  /** The side that could not go, right after it was skipped. */
  passed?: Side;
  end?: End;
}

export interface ReversiMove {
  r: number;
  c: number;
}

// prettier-ignore
const WAYS: Square[] = [[-1, -1], [-1, 0], [-1, 1], [0, -1], [0, 1], [1, -1], [1, 0], [1, 1]];

/**
 * Side 1 starts on [3, 3] and [4, 4], side 0 on [3, 4] and [4, 3].
 */
function startingDisc([row, column]: Square): Side | typeof EMPTY {
  const inMiddle = [row, column].every((place) => place === 3 || place === 4);
  if (!inMiddle) return EMPTY;
  return row === column ? 1 : 0;
}

export const startReversi = (): ReversiState => ({
  b: gridOf(BOARD_SIDE, BOARD_SIDE, startingDisc),
  turn: 0,
});

/** The discs that a disc of that side would turn over from there. */
export function flips(b: Cells, row: number, column: number, side: Side): Square[] {
  if (cellAt(b, [row, column]) !== EMPTY) return [];
  return WAYS.flatMap((way) => {
    // A run counts when the square just past it holds the mover's own disc. At the start, side 0
    // on [2, 3] looking down finds the run [[3, 3]], so `far` is 2 and [4, 3], its own, closes it.
    // An empty square or the edge there gives nothing.
    const run = runFrom(b, [row, column], way, other(side));
    const far = run.length + 1;
    return cellAt(b, [row + way[0] * far, column + way[1] * far]) === side ? run : [];
  });
}

export const rvMoves = (b: Cells, side: Side) => ALL_SQUARES.filter((at) => flips(b, ...at, side).length > 0);

export const rvCount = (b: Cells, side: Side) => b.flat().filter((cell) => cell === side).length;

export const discCounts = (b: Cells): Pair<number> => [rvCount(b, 0), rvCount(b, 1)];

export function place({ b: before, turn }: ReversiState, { r, c }: ReversiMove): MoveOutcome<ReversiState> {
  const turned = flips(before, r, c, turn);
  if (turned.length === 0) return refused('Your stone has to trap some of the other colour.');

  const last: Square = [r, c];
  const b = withCells(before, ...[last, ...turned].map((square) => [square, turn] as const));
  // Built afresh without `passed`, so an earlier skip does not linger.
  const next = { b, turn: other(turn), last };
  if (rvMoves(b, next.turn).length > 0) return accepted(next);
  // Neither side can go, which also covers a full board.
  if (rvMoves(b, turn).length === 0) return accepted({ ...next, end: endByScore(discCounts(b)) });
  return accepted(
    { b, turn, last, passed: next.turn },
    'The other player can’t go, so it’s the same player’s turn again.',
  );
}

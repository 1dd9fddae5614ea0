import { Chess, DEFAULT_POSITION } from 'chess.js';
import { expect, test } from 'vitest';
import { pickOne, seeded } from '@/foundation/random';
import { at, nameOf, position } from '../../../../../test/chess';
import { chessInCheck, chessLegal, chessStart } from '../../families/rules/chess';
import { playMove } from '../../families/rules/turnGames';
import { ALL_SQUARES, cellAt } from '../squares';
import { sideToMove } from '../turns';
import type { ChessGame } from './game';
import { allMoves, doMove, kingAt, startChess, type ChessState } from './moves';
import { PROMOTIONS } from './pieces';
import { attacked, attackers, squaresOf } from './targets';

const SLOW = 60_000;

/** Counts the move sequences of that depth. Pawns promote only to queens here. */
function perft(state: ChessState, depth: number): number {
  const moves = allMoves(state, state.turn);
  if (depth === 1) return moves.length;
  return moves.reduce((sum, { from, to }) => sum + perft(doMove(state, from, to), depth - 1), 0);
}

function refereedMoves(state: ChessGame) {
  return squaresOf(state.b, state.turn).flatMap((from) =>
    chessLegal(state, ...from).flatMap((to) => {
      const promotes = cellAt(state.b, from)?.[1] === 'p' && to[0] % 7 === 0;
      return (promotes ? PROMOTIONS : [undefined]).map((promo) => ({ from, to, promo }));
    }),
  );
}

function refereed(state: ChessGame, move: object): ChessGame {
  const outcome = playMove('chess', state, sideToMove(state), move);
  if (!outcome.ok) throw new Error(outcome.why);
  return outcome.s;
}

function refereedPerft(state: ChessGame, depth: number): number {
  const moves = refereedMoves(state);
  if (depth === 1) return moves.length;
  return moves.reduce((sum, move) => sum + refereedPerft(refereed(state, move), depth - 1), 0);
}

// The published counts by depth, and the depth up to which no pawn is promoted.
test.each([
  [DEFAULT_POSITION, [20, 400, 8902, 197_281], 4],
  ['r3k2r/p1ppqpb1/bn2pnp1/3PN3/1p2P3/2N2Q1p/PPPBBPPP/R3K2R w KQkq -', [48, 2039, 97_862], 3],
  ['8/2p5/3p4/KP5r/1R3p1k/8/4P1P1/8 w - -', [14, 191, 2812, 43_238], 4],
  ['r3k2r/Pppp1ppp/1b3nbN/nP6/BBP1P3/q4N2/Pp1P2PP/R2Q1RK1 w kq -', [6, 264, 9467], 1],
  ['rnbq1k1r/pp1Pbppp/2p5/8/2B5/8/PPP1NnPP/RNBQK2R w KQ -', [44, 1486, 62_379], 0],
  ['r4rk1/1pp1qppp/p1np1n2/2b1p1B1/2B1P1b1/P1NP1N2/1PP1QPPP/R4RK1 w - -', [46, 2079, 89_890], 3],
])('both rule sets count the moves of %s', { timeout: SLOW }, (fen, counts, queensOnly) => {
  const state = position(fen);
  expect(counts.map((_, i) => refereedPerft(state, i + 1))).toEqual(counts);
  const unpromoted = counts.slice(0, queensOnly);
  expect(unpromoted.map((_, i) => perft(state, i + 1))).toEqual(unpromoted);
});

test('throughout random games, both rule sets allow what chess.js allows', { timeout: SLOW }, () => {
  const random = seeded(24);
  for (let games = 0; games < 6; games++) {
    const oracle = new Chess();
    let state = chessStart();
    while (!state.end && state.plies < 250) {
      const theirs = oracle.moves({ verbose: true }).map(({ lan }) => lan);
      const moves = refereedMoves(state);
      const texts = moves.map(({ from, to, promo = '' }) => nameOf(from) + nameOf(to) + promo);
      const local = allMoves(state, state.turn).map(({ from, to }) => nameOf(from) + nameOf(to));
      expect(texts.sort(), oracle.fen()).toEqual(theirs.sort());
      expect(new Set(local)).toEqual(new Set(theirs.map((lan) => lan.slice(0, 4))));

      const move = pickOne(moves, random);
      oracle.move({ from: nameOf(move.from), to: nameOf(move.to), promotion: move.promo });
      state = refereed(state, move);
      expect([!!state.check, chessInCheck(state)]).toEqual([oracle.inCheck(), oracle.inCheck()]);
      expect(state.end?.winner != null).toBe(oracle.isCheckmate());
    }
  }
});

test('looking outwards from a square finds the same attacks as asking every piece', () => {
  const { b } = position('r3k2r/p1ppqpb1/bn2pnp1/3PN3/1p2P3/2N2Q1p/PPPBBPPP/R3K2R w');
  for (const by of ['w', 'b'] as const) {
    const asked = ALL_SQUARES.filter((square) => attackers(b, ...square, by).length > 0);
    expect(ALL_SQUARES.filter((square) => attacked(b, ...square, by))).toEqual(asked);
  }
});

test('moves are listed by piece in board order, and a king’s castles come last', () => {
  const listed = (state: ChessState) => allMoves(state, 'w').map(({ to }) => nameOf(to));
  expect(listed(startChess()).slice(14)).toEqual(['h3', 'h4', 'c3', 'a3', 'h3', 'f3']);
  const castling = listed(position('4k3/8/8/8/8/p6p/P6P/R3K2R w KQ'));
  expect(castling.join(' ')).toBe('b1 c1 d1 f1 d1 f2 e2 d2 g1 c1 g1 f1');
  expect([kingAt(startChess().b, 'b'), kingAt([['']], 'w')]).toEqual([at('e8'), [0, 0]]);
});

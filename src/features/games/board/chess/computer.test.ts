import { expect, test } from 'vitest';
import { pickOne, seeded } from '@/foundation/random';
import { range } from '@/foundation/range';
import { at, moveOf, position } from '../../../../../test/chess';
import { cellAt } from '../squares';
import { chessCpu, dangerAt } from './computer';
import { drawReason, playChess, startChessGame } from './game';
import { allMoves } from './moves';
import { tapSquare } from './picking';

const always = (value: number) => () => value;

test.each([
  ['takes a free queen before a pawn', '4k3/8/8/P2r3Q/8/8/8/4K3 b', 'd5h5'],
  ['mates sooner than take a queen', 'r3k2r/7Q/6p1/8/8/8/5PPP/6K1 b', 'a8a1'],
  ['promotes', '4k3/8/8/8/8/7K/p7/8 b', 'a2a1'],
  ['has no move when it is mated', 'R5k1/5ppp/8/8/8/8/8/4K3 b', null],
])('the computer %s', (_, fen, move) => {
  expect(chessCpu(position(fen), 'cpu', always(0.5))).toEqual(move && moveOf(move));
});

test.each([
  ['that loses its queen', '3qk3/8/8/8/3P4/4P3/8/4K3 b', 'd8d4'],
  ['that stalemates', '8/8/8/8/8/1q6/2P4k/K7 b', 'b3c2'],
])('the computer leaves a pawn %s', (_, fen, move) => {
  expect(chessCpu(position(fen), 'cpu', always(0.5))).not.toEqual(moveOf(move));
});

test('the easy computer plays at random below 0.6, and thinks above it', () => {
  const state = position('4k3/8/8/P2r3Q/8/8/8/4K3 b');
  const moves = allMoves(state, 'b');
  expect(chessCpu(state, 'easy', always(0.3))).toEqual(moves[Math.floor(0.3 * moves.length)]);
  expect(chessCpu(state, 'easy', always(0.7))).toEqual(moveOf('d5h5'));
});

test.each([
  ['a pawn before a queen', '3qk3/8/4p3/7R/8/8/8/4K3 w', 'h5d5', 'p'],
  ['a queen', '3qk3/8/4p3/7R/8/8/8/4K3 w', 'h5h4', 'q'],
  ['nobody', '3qk3/8/4p3/7R/8/8/8/4K3 w', 'h5h3', null],
  ['a queen before a king', '3qk3/7R/8/8/8/8/8/4K3 w', 'h7e7', 'q'],
  ['a king', '4k3/7R/8/8/8/8/8/4K3 w', 'h7e7', 'k'],
  ['no king, where the queen is guarded', '7k/8/5K2/6Q1/8/8/8/8 w', 'g5g7', null],
  ['no piece that is pinned', '4k3/4r3/8/8/8/7R/8/4R1K1 w', 'h3h7', null],
])('the danger comes from %s', (_, fen, move, kind) => {
  const { from, to } = moveOf(move);
  expect(dangerAt(position(fen), from, to)).toBe(kind);
});

test('with hints, a red square warns once, and another tap in between makes it warn again', () => {
  const game = position('3qk3/8/4p3/7R/8/8/8/4K3 w');
  const lastOf = (hints: boolean, ...taps: string[]) =>
    taps.reduce((before, tap) => tapSquare(game, before.picking, at(tap), hints), {
      picking: {},
    } as ReturnType<typeof tapSquare>);

  expect(lastOf(true, 'h5').say).toBe('The rook.');
  expect(lastOf(true, 'h5', 'd5').say).toMatch(/^Careful! The pawn can take your rook there/);
  expect(lastOf(true, 'h5', 'd5', 'd5')).toEqual({ picking: {}, move: moveOf('h5d5') });
  expect(lastOf(true, 'h5', 'd5', 'h4', 'd5').move).toBeUndefined();
  expect(lastOf(true, 'h5', 'd5', 'h5', 'd5').move).toBeUndefined();
  expect(lastOf(false, 'h5', 'd5').move).toEqual(moveOf('h5d5'));
});

test('against a child who takes whatever it can, every game comes to an end', () => {
  const lastLines = range(10).map((seed) => {
    const random = seeded(seed);
    let game = startChessGame();
    while (!game.end) {
      const moves = allMoves(game, game.turn);
      const takes = moves.filter(({ to }) => cellAt(game.b, to));
      const childs = pickOne(takes.length > 0 ? takes : moves, random);
      const outcome = playChess(
        game,
        game.turn === 'w' ? childs : (chessCpu(game, 'easy', random) ?? childs),
      );
      if (!outcome.ok) throw new Error(outcome.why);
      game = outcome.s;
    }
    return game.end.winner ?? drawReason(game);
  });
  expect(lastLines).toContain('Only the kings are left');
});

test('a piece that can’t move says so, and in check the others get rings', () => {
  const game = position('4k3/8/8/8/8/p7/P7/4K2r w');
  expect(tapSquare(game, {}, at('a2'), false).say).toMatch(/^That piece can’t move/);
  expect(tapSquare({ ...game, check: true }, {}, at('a2'), false)).toMatchObject({
    picking: { rings: true },
    say: expect.stringMatching(/^Your king is in danger/),
  });
});

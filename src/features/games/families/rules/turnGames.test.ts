import { describe, expect, test } from 'vitest';
import { seeded } from '@/foundation/random';
import { moveOf, position } from '../../../../../test/chess';
import { CELLS } from '../../board/battleship/sea';
import type { CheckersState } from '../../board/checkers/rules';
import { dotsEdges } from '../../board/dots/rules';
import { gridOf, keyOf } from '../../board/squares';
import { freeCells } from '../../board/ttt/rules';
import { sideToMove, type Side } from '../../board/turns';
import { mancalaSow, placeFleet, reversiCount, reversiMoves } from './otherGames';
import { playMove, startGame, TURN_GAMES, viewFor, type States, type TurnGameKey } from './turnGames';

const NOT_ALLOWED = 'That move isn’t allowed.';

/** Plays the moves in turn, and gives the last position with its note. No position is changed on the way. */
function play<Key extends TurnGameKey>(
  key: Key,
  moves: unknown[],
  from = startGame(key, { size: 3 }, seeded(1)),
) {
  let last: { s: States[Key]; note?: string } = { s: from };
  for (const move of moves) {
    const before = JSON.stringify(last.s);
    const outcome = playMove(key, last.s, sideToMove(last.s), move);
    if (!outcome.ok) throw new Error(outcome.why);
    expect(JSON.stringify(last.s)).toBe(before);
    last = outcome;
  }
  return { ...last.s, note: last.note };
}

function countGames<Key extends TurnGameKey>(
  key: Key,
  movesOf: (state: States[Key]) => object[],
  depth: number,
  state = startGame(key, {}),
): number {
  if (depth === 0 || state.end) return 1;
  return movesOf(state).reduce((sum, move) => {
    const outcome = playMove(key, state, sideToMove(state), move);
    return sum + (outcome.ok ? countGames(key, movesOf, depth - 1, outcome.s) : NaN);
  }, 0);
}

test.each(TURN_GAMES)('%s refuses junk, the wrong side, and a finished game', (key) => {
  const state = startGame(key, {});
  for (const junk of [undefined, null, 3, 'e4', [0, 0]])
    expect(playMove(key, state, 0, junk)).toEqual({ ok: false, why: NOT_ALLOWED });
  expect(playMove(key, state, 0, {}).ok).toBe(false);
  expect(playMove(key, state, 1, { i: 0 })).toMatchObject({ why: 'It’s not your turn.' });
  expect(playMove(key, { ...state, end: { winner: 0 } }, 0, {})).toMatchObject({ why: 'That game is over.' });
});

test.each<[TurnGameKey, object[], string]>([
  ['chess', [{ from: [6, 4], to: [4, 8] }], NOT_ALLOWED],
  ['chess', [moveOf('e2e5')], NOT_ALLOWED],
  ['chess', [moveOf('e7e5')], 'Move one of your own pieces.'],
  ['chess', [{ ...moveOf('e2e4'), promo: 'k' }], 'Pick a queen, rook, bishop or knight.'],
  ['checkers', [{ stop: true }], 'There’s no jump to stop.'],
  ['checkers', [moveOf('b6a5')], 'Move one of your own pieces.'],
  ['reversi', [{ r: 0, c: 0 }], 'Your stone has to trap some of the other colour.'],
  ['reversi', [{ r: 2.5, c: 3 }], NOT_ALLOWED],
  ['c4', Array<object>(7).fill({ col: 0 }), 'That column is full.'],
  ['c4', [{ col: 7 }], NOT_ALLOWED],
  ['dots', [{ e: '1,0' }, { e: '1,0' }], 'That line is already drawn.'],
  ['dots', [{ e: '1,1' }], NOT_ALLOWED],
  ['dots', [{ e: '99,0' }], NOT_ALLOWED],
  ['dots', ['1,0', '0,1', '2,1', '1,2', '01,0'].map((e) => ({ e })), NOT_ALLOWED],
  ['mancala', [{ pit: 6 }], 'Tap one of your own pits.'],
  ['mancala', [{ pit: '1' }], 'Tap one of your own pits.'],
  ['mancala', [{ pit: 2 }, { pit: 2 }], 'That pit is empty.'],
  ['battleship', [{ i: 5 }, { i: 5 }, { i: 5 }], 'You already fired there.'],
  ['battleship', [{ i: 5 }, { shuffle: true }], 'The ships can only move before the first shot.'],
  ['ttt', [{ i: 4 }, { i: 4 }], 'That square is taken.'],
  ['ttt', [{ i: 9 }], NOT_ALLOWED],
])('%s refuses the last of %j', (key, moves, why) => {
  play(key, moves.slice(0, -1));
  expect(() => play(key, moves)).toThrow(why);
});

test.each([
  ['6k1/5ppp/8/8/8/8/8/R3K3 w', 'a1a8', { quiet: 99 }, 'Checkmate!', 0],
  ['6k1/8/8/8/8/8/8/R3K3 w', 'a1a8', {}, 'Check!', undefined],
  ['7k/8/8/6Q1/8/8/8/4K3 w', 'g5g6', {}, 'Stalemate: a draw.', null],
  ['7k/8/8/8/8/8/4p3/4K3 w', 'e1e2', {}, 'Only the kings are left: a draw.', null],
  ['6k1/8/8/8/8/8/8/R3K3 w', 'a1a8', { quiet: 99 }, '50 moves each without a capture: a draw.', null],
  ['6k1/8/8/8/8/8/P7/4K3 w', 'a2a3', { quiet: 99 }, undefined, undefined],
  ['6k1/8/8/8/8/8/P7/4K3 w', 'a2a3', { plies: 599 }, 'A very long game: a draw.', null],
])('chess: %s, then %s', (fen, move, counts, note, winner) => {
  const after = play('chess', [moveOf(move)], { ...position(fen), ...counts });
  expect([after.note, after.end?.winner]).toEqual([note, winner]);
});

describe('checkers', () => {
  function board(pieces: Partial<Record<string, Side>>, quiet = 0): CheckersState {
    const b = gridOf(8, 8, (square) => {
      const p = pieces[keyOf(square)];
      return p === undefined ? null : { p, k: false };
    });
    return { b, turn: 0, chain: null, quiet };
  }
  const twoJumps = board({ '6,1': 0, '7,6': 0, '5,2': 1, '3,4': 1 });
  const firstJump = { from: [6, 1], to: [4, 3] };

  test('a jump is never forced, and a chain may be stopped or go on to the last piece', () => {
    expect(play('checkers', [{ from: [6, 1], to: [5, 0] }], twoJumps).turn).toBe(1);
    expect(play('checkers', [firstJump], twoJumps)).toMatchObject({
      turn: 0,
      chain: [4, 3],
      note: 'Jump again, or stop.',
    });
    expect(play('checkers', [firstJump, { stop: true }], twoJumps)).toMatchObject({ turn: 1, chain: null });
    expect(play('checkers', [firstJump, { from: [4, 3], to: [2, 5] }], twoJumps).end).toEqual({ winner: 0 });
    expect(() => play('checkers', [firstJump, { from: [7, 6], to: [6, 5] }], twoJumps)).toThrow(
      'Keep jumping',
    );
    expect(() => play('checkers', [firstJump, { from: [4, 3], to: [3, 2] }], twoJumps)).toThrow(NOT_ALLOWED);
  });

  test('crowning ends a chain', () => {
    const after = play('checkers', [{ from: [2, 1], to: [0, 3] }], board({ '2,1': 0, '1,2': 1, '1,4': 1 }));
    expect([after.turn, after.b[0]?.[3]]).toEqual([1, { p: 0, k: true }]);
  });

  test('the 80th quiet move is a draw, unless it leaves the other side blocked', () => {
    const move = { from: [5, 4], to: [4, 5] };
    expect(play('checkers', [move], board({ '5,4': 0, '1,0': 1 }, 79)).end).toEqual({ winner: null });
    expect(play('checkers', [move], board({ '5,4': 0, '6,7': 1, '7,6': 0 }, 79)).end).toEqual({ winner: 0 });
  });
});

describe('reversi', () => {
  test('has the known number of openings', { timeout: 60_000 }, () => {
    const movesOf = ({ b, turn }: States['reversi']) => reversiMoves(b, turn).map(([r, c]) => ({ r, c }));
    expect([1, 2, 3, 4, 5, 6].map((depth) => countGames('reversi', movesOf, depth))).toEqual([
      4, 12, 56, 244, 1396, 8200,
    ]);
  });

  test('a side without a move is skipped, and when neither has one the count decides', () => {
    const b = gridOf(8, 8, ([row, column]) =>
      (row === 0 || row === 2) && column < 2 ? (column as Side) : -1,
    );
    expect(play('reversi', [{ r: 0, c: 2 }], { b, turn: 0 })).toMatchObject({
      turn: 0,
      passed: 1,
      note: expect.stringMatching(/can’t go/),
    });
    const over = play(
      'reversi',
      [
        { r: 0, c: 2 },
        { r: 2, c: 2 },
      ],
      { b, turn: 0 },
    );
    expect([over.end, over.passed, reversiCount(over.b, 0)]).toEqual([{ winner: 0 }, undefined, 6]);
  });
});

test('tic-tac-toe has 255,168 games, and a line with the ninth mark wins', { timeout: 60_000 }, () => {
  expect(countGames('ttt', ({ b }) => freeCells(b).map((i) => ({ i })), 9)).toBe(255_168);
  expect(
    play(
      'ttt',
      [0, 1, 2, 3, 4, 5, 7, 6, 8].map((i) => ({ i })),
    ).end,
  ).toEqual({ winner: 0 });
});

test('connect four keeps a line of five whole, and a full tray is a draw', () => {
  const columns = (text: string) => [...text].map((col) => ({ col: Number(col) }));
  expect(play('c4', columns('001133442')).line?.join(' ')).toBe('5,2 5,3 5,4 5,1 5,0');
  expect(play('c4', columns('01123223363')).end).toEqual({ winner: 0 });
  expect(play('c4', columns('010101101010232323323232454545545454666666')).end).toEqual({ winner: null });
});

describe('dots and boxes', () => {
  const lines = (keys: string[]) => keys.map((e) => ({ e }));

  test('takes its size from the options', () => {
    expect(['5', 2, 6, undefined, 4.7, 3].map((size) => startGame('dots', { size }).R)).toEqual([
      5, 4, 4, 4, 4, 3,
    ]);
    expect([4, 5].map((size) => dotsEdges(size).length)).toEqual([49, 71]);
  });

  test('one line can close two boxes, and the last box ends the game without a note', () => {
    const two = play('dots', lines(['1,0', '3,0', '0,1', '4,1', '1,2', '3,2', '2,1']));
    expect(two).toMatchObject({ score: [2, 0], turn: 0, note: '2 boxes: go again!' });
    const { score, end, note } = play('dots', lines(dotsEdges(3)));
    expect([score[0] + score[1], end, note]).toEqual([12, { winner: score[0] > 6 ? 0 : 1 }, undefined]);
  });
});

describe('mancala', () => {
  test('a long sowing skips the other store and refills its own pit', () => {
    const { n } = mancalaSow([0, 0, 0, 0, 0, 0, 0, 15, 1, 1, 0, 0, 0, 0], 7, 1);
    expect(n).toEqual([1, 1, 1, 1, 1, 1, 0, 1, 3, 3, 1, 1, 1, 1]);
  });

  test.each([
    [[1, 0, 0, 0, 0, 1, 0, 1, 0, 0, 0, 3, 0, 0], 0, { turn: 1, note: 'Captured 4!' }],
    [[1, 0, 0, 0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 0], 0, { turn: 1, note: undefined }],
    [[1, 0, 0, 0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 0], 5, { turn: 0, note: 'Last seed in the store: go again!' }],
    [[0, 0, 0, 0, 0, 1, 2, 2, 0, 0, 0, 0, 2, 0], 5, { end: { winner: 1 }, note: undefined }],
  ])('from %j, pit %i', (pits, pit, expected) => {
    expect(play('mancala', [{ pit }], { pits, turn: 0 })).toMatchObject(expected);
  });
});

describe('battleship', () => {
  const start = startGame('battleship', {}, seeded(1));

  test('a try draws its direction, row and column in that order, and an overlap is tried again', () => {
    const draws = [0, 0, 0.99, 0.5, 0, 0.99, 0.5, 0.99, 0, 0, 0.25, 0, 0, 0.4, 0, 0, 0.5, 0];
    const sea = placeFleet(() => draws.shift() ?? NaN);
    const ships = [0, 1, 2].map((index) => CELLS.filter((cell) => sea[cell] === index).join());
    expect([...ships, draws.length]).toEqual(['4,5,6,7', '40,48,56', '16,17,18', 0]);
  });

  test('the waiting side may move its ships until the first shot', () => {
    const moved = playMove('battleship', start, 1, { shuffle: true });
    expect(moved).toMatchObject({ s: { turn: 0, ship: [start.ship[0], expect.anything()] } });
    expect(moved.ok && moved.s.ship[1]).not.toEqual(start.ship[1]);
    expect(playMove('battleship', play('battleship', [{ i: 0 }]), 0, { shuffle: true }).ok).toBe(false);
  });

  test('the last ship ends the game, and each side sees only its own fleet', () => {
    const targets = CELLS.filter((cell) => start.ship[1][cell] !== -1);
    const misses = CELLS.filter((cell) => start.ship[0][cell] === -1);
    const shots = targets.flatMap((i, turn) => [{ i }, { i: misses[turn] }]).slice(0, -1);
    expect(play('battleship', shots.slice(0, 1))).toMatchObject({ turn: 1, note: '💥 Hit!' });
    const over = play('battleship', shots);
    expect(over).toMatchObject({
      end: { winner: 0 },
      note: expect.stringMatching(/^💥 Sunk a ship \(\d long\)!$/),
    });

    expect(viewFor('battleship', over, 1)).toMatchObject({ left: [0, 5], mine: { ship: start.ship[1] } });
    expect(viewFor('battleship', start, 0).theirs).toEqual({ shot: CELLS.map(() => 0) });
    expect(viewFor('battleship', over, null)).toMatchObject({ left: [5, 0], mine: { ship: null } });
  });
});

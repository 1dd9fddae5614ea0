import { describe, expect, test } from 'vitest';
import { seeded } from '@/foundation/random';
import { range } from '@/foundation/range';
import { cpuShot } from './battleship/computer';
import { CELLS, isSunk, placeFleet, WATER, type Sea } from './battleship/sea';
import { cpuCol } from './c4/computer';
import { drop, startC4 } from './c4/rules';
import { checkersCpu } from './checkers/computer';
import { startCheckers, type Checker } from './checkers/rules';
import { dotsCpu } from './dots/computer';
import { boxesBy, dotsEdges, sidesDrawn, startDots, type DotsState } from './dots/rules';
import { mancalaCpu } from './mancala/computer';
import { endLine, resultOf } from './report';
import { CORNER, reversiCpu } from './reversi/computer';
import { gridOf, keyOf } from './squares';
import { tttCpu } from './ttt/computer';
import { freeCells, playTtt, startTtt, type TttCells, type TttState } from './ttt/rules';
import type { MoveOutcome } from './turns';

const SEEDS = range(40).map(seeded);
const always = (value: number) => () => value;
const choicesOf = <Choice>(choose: (random: () => number) => Choice) => new Set(SEEDS.map(choose));

function after<State>(outcome: MoveOutcome<State>): State {
  if (!outcome.ok) throw new Error(outcome.why);
  return outcome.s;
}

describe('tic-tac-toe', () => {
  const cells = (text: string) => [...text].map((mark) => (mark === '.' ? '' : mark)) as TttCells;

  test('the hard computer loses no game', () => {
    function winners(state: TttState): unknown[] {
      if (state.end) return [state.end.winner];
      const moves = state.turn === 0 ? freeCells(state.b) : [tttCpu(state.b, 'hard').i];
      return moves.flatMap((i) => winners(after(playTtt(state, { i }))));
    }
    expect(new Set(winners(startTtt()))).toEqual(new Set([1, null]));
  });

  test('among equals it takes the first cell, even when that passes over a win', () => {
    expect(tttCpu(cells('....X....'), 'hard').i).toBe(0);
    expect(tttCpu(cells('OX.XOX...'), 'hard').i).toBe(2);
  });

  test('the easy computer thinks only below 0.3', () => {
    expect([0.29, 0.3].map((draw) => tttCpu(cells('....O.XX.'), 'easy', always(draw)).i)).toEqual([8, 1]);
  });
});

test.each([
  ['wins before it blocks', [0, 6, 0, 6, 1, 6, 0], 0.9, 6],
  ['blocks', [0, 6, 0, 6, 0], 0.9, 0],
  ['keeps to the middle', [0], 0.69, 3],
  ['beside a full middle', [3, 3, 3, 3, 3, 3, 0], 0.69, 2],
  ['or strays', [0], 0.99, 6],
])('the connect four computer %s', (_, columns, draw, column) => {
  const { b } = columns.reduce((state, col) => after(drop(state, { col })), startC4());
  expect(cpuCol(b, always(draw))).toBe(column);
});

test('the checkers computer jumps if it can, else crowns', () => {
  const landings = (pieces: Record<string, Checker['p']>) => {
    const b = gridOf(8, 8, (square) =>
      keyOf(square) in pieces ? { p: pieces[keyOf(square)] ?? 0, k: false } : null,
    );
    return choicesOf((random) => keyOf(checkersCpu({ ...startCheckers(), b, turn: 1 }, random).to));
  };
  expect(landings({ '2,1': 1, '6,1': 1, '3,2': 0 })).toEqual(new Set(['4,3']));
  expect(landings({ '2,1': 1, '6,1': 1 })).toEqual(new Set(['7,0', '7,2']));
});

test('the reversi computer takes a corner before a longer row', () => {
  expect([CORNER(7, 0), CORNER(0, 1), CORNER(6, 6), CORNER(0, 3), CORNER(1, 3)]).toEqual([30, -8, -8, 4, 0]);
  const rows = ['.01.....', '........', '........', '.000001.'];
  const b = gridOf(8, 8, ([row, column]) => (({ 0: 0, 1: 1 }) as const)[rows[row]?.[column] ?? ''] ?? -1);
  expect(reversiCpu({ b, turn: 1 })).toEqual({ r: 0, c: 0 });
});

test('the mancala computer goes again, unless a capture is worth more than six seeds more', () => {
  const choice = (across: number) =>
    mancalaCpu({ pits: [1, 1, 1, 1, across, 1, 0, 1, 0, 0, 0, 0, 1, 0], turn: 1 }).pit;
  expect([choice(5), choice(7)]).toEqual([12, 7]);
});

test('the dots computer takes the first box, and gives none away while it needn’t', () => {
  const drawn = (...lines: string[]): DotsState => ({
    ...startDots(3),
    taken: Object.fromEntries(lines.map((line) => [line, 0])),
  });
  expect(dotsCpu(drawn('1,0', '0,1', '1,2', '7,4', '8,5', '7,6')).e).toBe('2,1');

  const state = drawn(...dotsEdges(3).slice(0, 5), '4,1', '8,1');
  for (const line of choicesOf((random) => dotsCpu(state, random).e))
    expect(boxesBy(line, 3).map((box) => sidesDrawn(state.taken, box))).not.toContain(2);
});

describe('the battleship computer', () => {
  const seaWith = (ships: number[][], shots: number[]): Sea => ({
    ship: CELLS.map((cell) => ships.findIndex((cells) => cells.includes(cell))),
    shot: CELLS.map((cell) => shots.includes(cell)),
  });

  test.each([
    ['tries all round one hit', [[26, 27, 28]], [27], [19, 26, 28, 35]],
    ['follows two hits', [[26, 27, 28, 29]], [27, 28], [26, 29]],
    ['never wraps round the edge', [[21, 22, 23]], [22, 23], [21]],
    [
      'walks across a sunk ship',
      [
        [27, 35],
        [25, 26],
      ],
      [25, 26, 27, 19, 28],
      [24, 35],
    ],
  ])('%s', (_, ships, shots, targets) => {
    expect(choicesOf((random) => cpuShot(seaWith(ships, shots), random))).toEqual(new Set(targets));
  });

  test('hunts on every second cell, and sinks any fleet without firing twice at a cell', () => {
    for (const random of SEEDS) {
      const { ship } = placeFleet(random);
      const shot = CELLS.map(() => false);
      expect(ship.filter((index) => index !== WATER)).toHaveLength(14);
      const first = cpuShot({ ship, shot }, random);
      expect((Math.floor(first / 8) + first) % 2).toBe(0);
      while (!range(5).every((index) => isSunk({ ship, shot }, index))) {
        const cell = cpuShot({ ship, shot }, random);
        expect(shot[cell]).toBe(false);
        shot[cell] = true;
      }
    }
  });
});

test.each([
  [0, true, { result: 'win' }, 'You win 7 to 5! 🎉'],
  [1, true, { result: 'lose' }, 'Computer wins 7 to 5!'],
  [0, false, { result: 'win', winner: 0 }, 'Nora wins 7 to 5! 🎉'],
  [1, false, { result: 'win', winner: 1 }, 'Blue wins 7 to 5! 🎉'],
  [null, false, { result: 'draw' }, 'It’s a tie!'],
] as const)('a win by seat %s, against the computer: %s', (winner, cpu, result, line) => {
  const seats = { names: ['Nora'], cpu };
  expect([resultOf({ winner }, seats), endLine({ winner }, seats, [5, 7])]).toEqual([result, line]);
});

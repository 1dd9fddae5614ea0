import { expect, test } from 'vitest';
import { firstThatWorks } from './attempts';
import { between, move, squareAt } from './grid';

test.each([
  [5, 0, 4, [1, 2, 3]],
  [5, 4, 0, [3, 2, 1]],
  [5, 0, 1, []],
  [5, 7, 7, []],
  [10, 0, 23, [11, 12]],
  [5, 0, 11, [6]],
  [5, 11, 0, [6]],
])('in a grid %i wide, a finger that jumps from %i to %i has crossed %j', (n, a, b, crossed) => {
  expect(between(n, a, b)).toEqual(crossed);
});

test('nothing wraps around an edge into the next row', () => {
  expect([move(4, 3, 'right'), move(4, 4, 'left'), move(4, 1, 'up'), move(4, 1, 'down')]).toEqual([
    -1, -1, -1, 5,
  ]);
  const at = (x: number, y: number) => squareAt({ x, y }, 4, 10, 2);
  expect([at(1, 15), at(2, 15), at(41, 15), at(42, 15)]).toEqual([-1, 4, 7, -1]);
});

test('a generator gives up after its last attempt', () => {
  let tried = 0;
  const third = () => (++tried === 3 ? 'made' : null);
  expect(() => firstThatWorks(2, 'no grid', third)).toThrow('no grid');
  expect(firstThatWorks(1, 'no grid', third)).toBe('made');
});

import { expect, test } from 'vitest';
import { overSeeds } from '../../../../../test/seeds';
import {
  emptyBoard,
  firstWrong,
  makePicture,
  matches,
  pieceCount,
  rightCount,
  tapSquare,
} from './patternRules';

test.each([
  ['easy', [3, 4]],
  ['medium', [6, 8]],
  ['hard', [9, 10, 11, 12, 13, 14]],
])('a picture on %s has %j pieces, and uses just what is offered', (mode, counts) => {
  const pictures = overSeeds(200, (random) => makePicture(mode, random));
  expect(new Set(pictures.map(({ pic }) => pieceCount(pic)))).toEqual(new Set(counts));
  for (const { pic, shapes, colors, size } of pictures) {
    expect(new Set(pic.flatMap((piece) => (piece ? [piece.s, piece.c] : [])))).toEqual(
      new Set([...shapes, ...colors]),
    );
    if (mode !== 'easy') expect(pic.slice(0, size)).toEqual(pic.slice(0, size).reverse());
  }
});

test('a tap sets, replaces or takes away, and a stray piece spoils the match but not the count', () => {
  const [red, blue] = [
    { s: 'star', c: 'red' },
    { s: 'star', c: 'blue' },
  ];
  const target = tapSquare(emptyBoard(2), 2, red);
  expect([tapSquare(target, 2, { ...red })[2], tapSquare(target, 2, blue)[2]]).toEqual([null, blue]);
  const stray = tapSquare(target, 1, blue);
  expect([rightCount(target, stray), firstWrong(target, stray), matches(target, stray)]).toEqual([
    1,
    1,
    false,
  ]);
  expect([rightCount(target, emptyBoard(2)), matches(target, [...target])]).toEqual([0, true]);
});

import { expect, test } from 'vitest';
import { boardPx, fitSide } from './boardSize';

test.each([
  [1000, 768, 468],
  [400, 768, 400],
  [320, 500, 240],
  [0, 2000, 600],
])('a board in %i of width and a window %i high is %i', (width, height, side) => {
  expect(fitSide(600, 300, width, height)).toBe(side);
});

test.each([
  [700, 800, true, 538],
  [700, 800, false, 470],
  [0, 2000, false, 620],
  [30, 800, true, 220],
])('a puzzle in %i of width and a window %i high (wide: %s) is %i', (width, height, wide, side) => {
  expect(boardPx(width, height, wide)).toBe(side);
});

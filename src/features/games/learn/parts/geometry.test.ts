import { expect, test } from 'vitest';
import { slicePath } from './geometry';

test('slices run clockwise from the top, and a single one is the whole disc', () => {
  expect(slicePath(1, 4)).toBe('M100 100 L190 100 A90 90 0 0 1 100 190 Z');
  expect(slicePath(0, 1)).toBe('M100 10 A90 90 0 0 1 100 190 A90 90 0 0 1 100 10 Z');
});

import { expect, test, vi } from 'vitest';
import { askWhosHere, onWhosHere } from './whosHere';

test('asks that nobody heard open the next picker once', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  askWhosHere();
  askWhosHere();
  onWhosHere(first)();
  onWhosHere(second)();
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 0]);
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createFalling } from './fallingGame';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function started(pool: string, words?: string[]) {
  const onOver = vi.fn();
  const ports = { later: setTimeout, random: () => 0, onDrop: vi.fn(), onCatch: vi.fn(), onOver };
  const { shown, key } = createFalling({ pool, words, ...ports });
  vi.advanceTimersByTime(5000);
  key('x');
  return { now: shown.getState, type: (keys: string) => [...keys].forEach(key), onOver };
}

test('of two equal letters the older is caught, and each letter is counted once', () => {
  const { now, type, onOver } = started('f');
  vi.advanceTimersByTime(2300);
  type('f');
  expect(now().items.map(({ id }) => id)).toEqual([2]);
  vi.runAllTimers();
  type('f');
  expect(now()).toMatchObject({ phase: 'over', caught: 1, missed: 19 });
  expect(onOver.mock.calls).toEqual([[expect.objectContaining({ keys: 1, right: 1 }), 'Caught 1 of 20']]);
});

test('words come one at a time, a miss keeps what was typed, and the clock runs from the starting key', () => {
  const { now, type, onOver } = started('', ['cat']);
  type('cxxx');
  expect(now()).toMatchObject({ wrong: 'x', slow: false, items: [{ typed: 1, ms: 10_000 }] });
  type('x');
  expect(now().slow).toBe(true);
  type(`at${'cat'.repeat(6)}`);
  expect(now()).toMatchObject({ wrong: undefined, slow: false, items: [{ id: 8, ms: 7900 }] });
  vi.runAllTimers();
  expect(onOver.mock.calls).toEqual([[{ keys: 25, right: 21, ms: 7900 }, 'Caught 7 of 8']]);
});

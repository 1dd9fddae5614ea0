import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ComputerTimeKid } from './records';
import { createWatch } from './watch';

const ada: ComputerTimeKid = { id: 'a', name: 'Ada', running: true, left: 12 };

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const answerAfter = (ms: number) => () =>
  new Promise<{ kids: ComputerTimeKid[] }>((resolve) => setTimeout(resolve, ms, { kids: [ada] }));

test('screens share one poll, which stops with the last and starts again at once', async () => {
  const ask = vi.fn(answerAfter(0));
  const watch = createWatch(ask);
  const [first, second] = [watch.join(), watch.join()];
  first();
  await vi.advanceTimersByTimeAsync(61_000);
  expect(ask).toHaveBeenCalledTimes(3);

  second();
  await vi.advanceTimersByTimeAsync(90_000);
  expect(ask).toHaveBeenCalledTimes(3);
  expect(watch.store.getState().kids).toEqual([ada]);

  watch.join();
  expect(ask).toHaveBeenCalledTimes(4);
});

test('a slow request is not overlapped, and a failure keeps the last list', async () => {
  const ask = vi.fn(answerAfter(40_000));
  const watch = createWatch(ask);
  watch.join();
  await vi.advanceTimersByTimeAsync(45_000);
  expect(ask).toHaveBeenCalledTimes(1);

  ask.mockRejectedValue(new Error('down'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(3);
  expect(watch.store.getState().kids).toEqual([ada]);
});

test('the kids leave with their household, even when an answer is still on its way', async () => {
  const watch = createWatch(answerAfter(1000));
  watch.join();
  await vi.advanceTimersByTimeAsync(30_500);
  watch.forget();
  await vi.advanceTimersByTimeAsync(1000);
  expect(watch.store.getState().kids).toEqual([]);
});

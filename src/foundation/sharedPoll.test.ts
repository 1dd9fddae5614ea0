import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createSharedPoll } from './sharedPoll';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Asked every 30 seconds, of a server that takes `answerMs`. */
function pollOf(answerMs: number) {
  const ask = vi.fn(() => new Promise<string>((resolve) => setTimeout(resolve, answerMs, 'news')));
  const take = vi.fn();
  return { ask, take, ...createSharedPoll(ask, take, 30_000) };
}

test('all who watch share one poll, which ends with the last and starts again at once', async () => {
  const { ask, take, watch } = pollOf(0);
  const [first, second] = [watch(), watch()];
  first();
  await vi.advanceTimersByTimeAsync(61_000);
  expect(ask).toHaveBeenCalledTimes(3);

  second();
  await vi.advanceTimersByTimeAsync(90_000);
  expect(ask).toHaveBeenCalledTimes(3);
  expect(take).toHaveBeenLastCalledWith('news');

  watch();
  expect(ask).toHaveBeenCalledTimes(4);
});

test('a slow round is not overlapped, and a failed one takes nothing', async () => {
  const { ask, take, watch } = pollOf(40_000);
  watch();
  await vi.advanceTimersByTimeAsync(45_000);
  expect(ask).toHaveBeenCalledTimes(1);

  ask.mockRejectedValue(new Error('down'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(3);
  expect(take).toHaveBeenCalledTimes(1);
});

test('what is on its way at the drop is not taken, and the next round is not held up by it', async () => {
  const { ask, take, watch, drop } = pollOf(40_000);
  watch();
  await vi.advanceTimersByTimeAsync(1000);
  drop();
  await vi.advanceTimersByTimeAsync(40_000);
  expect(take).not.toHaveBeenCalled();
  expect(ask).toHaveBeenCalledTimes(2);
});

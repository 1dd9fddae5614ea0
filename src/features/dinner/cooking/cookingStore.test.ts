import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiError } from '@/foundation/server/errors';
import { createCookingStore } from './cookingStore';

const soup = (step: number) => [{ id: 'd1', title: 'Soup', step, steps: 4 }];

/** A store whose server takes 30 seconds to answer. */
function slowStore() {
  const load = vi.fn(async () => {
    await new Promise((resolve) => setTimeout(resolve, 30_000));
    return { dishes: soup(1) };
  });
  return { load, store: createCookingStore(load) };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('readers share one poll that never overlaps itself and ends with the last of them', async () => {
  const { load, store } = slowStore();
  const [first, second] = [store.keepFresh(), store.keepFresh()];
  await vi.advanceTimersByTimeAsync(39_999);
  expect(load).toHaveBeenCalledTimes(1);
  first();
  await vi.advanceTimersByTimeAsync(1);
  second();
  store.cookingSeen([]);
  await vi.advanceTimersByTimeAsync(120_000);
  expect(load).toHaveBeenCalledTimes(2);
  expect(store.dishes.getState()).toEqual(soup(1));
});

test.each([
  [401, false],
  [403, false],
  [500, true],
  [0, true],
])('after a failure with status %i, cooking is %s', async (status, cooking) => {
  const store = createCookingStore(() => Promise.reject(new ApiError(status, 'No.')));
  store.cookingSeen(soup(1));
  await store.refreshCooking();
  expect(store.cookingNow()).toBe(cooking);
});

test('readers are told only of a real change', () => {
  const { store } = slowStore();
  const told = vi.fn();
  store.dishes.subscribe(told);
  for (const step of [1, 1, 2]) store.cookingSeen(soup(step));
  expect(told).toHaveBeenCalledTimes(2);
});

test('the list leaves with its household, and a late answer does not bring it back', async () => {
  const { store } = slowStore();
  store.cookingSeen(soup(2));
  void store.refreshCooking();
  store.forget();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(store.dishes.getState()).toBeNull();
});

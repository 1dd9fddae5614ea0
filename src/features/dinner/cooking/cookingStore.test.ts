import { expect, test, vi } from 'vitest';
import { ApiError } from '@/foundation/server/errors';
import { createCookingStore } from './cookingStore';

const soup = (step: number) => [{ id: 'd1', title: 'Soup', step, steps: 4 }];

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
  const store = createCookingStore(vi.fn());
  const told = vi.fn();
  store.dishes.subscribe(told);
  for (const step of [1, 1, 2]) store.cookingSeen(soup(step));
  expect(told).toHaveBeenCalledTimes(2);
});

test('the list leaves with its household, and a late answer does not bring it back', async () => {
  const store = createCookingStore(async () => ({ dishes: soup(2) }));
  await store.refreshCooking();
  const late = store.refreshCooking();
  store.forget();
  await late;
  expect(store.dishes.getState()).toBeNull();
});

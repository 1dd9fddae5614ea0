import { expect, test, vi } from 'vitest';
import { mix, pick, pickOne, seeded } from './random';

test('a shuffle works on a copy from the end, with one draw for each item but the first', () => {
  const list = Object.freeze(['a', 'b', 'c', 'd']);
  const zero = vi.fn(() => 0);
  expect(mix(list, zero)).toEqual(['b', 'c', 'd', 'a']);
  expect(mix(['a'], zero)).toEqual(['a']);
  expect(zero).toHaveBeenCalledTimes(3);
});

test('every order is about as likely', () => {
  const random = seeded(1);
  const counts = new Map<string, number>();
  for (let i = 0; i < 6000; i++) {
    const order = mix(['a', 'b', 'c'], random).join('');
    counts.set(order, (counts.get(order) ?? 0) + 1);
  }
  expect(counts.size).toBe(6);
  for (const count of counts.values()) expect(Math.abs(count - 1000)).toBeLessThan(100);
});

test('picking reaches the last item, and an empty list has none', () => {
  expect(pick([1, 2, 3], () => 0.999)).toBe(3);
  expect(pick([])).toBeUndefined();
  expect(() => pickOne([])).toThrow('nothing to pick from');
});

test('a seed gives the numbers of Mulberry32', () => {
  const random = seeded(1);
  expect([random(), random()]).toEqual([0.6270739405881613, 0.002735721180215478]);
});

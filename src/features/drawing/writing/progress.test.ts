import { expect, test } from 'vitest';
import { DAY_MS } from '@/foundation/clock/units';
import type { SetKey } from './letters';
import { placeToPickUp, withTry } from './progress';

const NOW = Date.parse('2026-05-13T12:00:00Z');
const wrote = (set: SetKey, ch: string, stars = 3) => ({ set, ch, stars, slips: 0, ms: 1 });

test('a worse try keeps the best stars', () => {
  const rows = withTry(withTry([], wrote('lower', 'a'), NOW), wrote('lower', 'a', 1), NOW);
  expect(rows).toMatchObject([{ tries: 2, best: 3, last: 1 }]);
});

test.each<[SetKey, string, number, unknown]>([
  ['lower', 'b', 13, { set: 'lower', index: 2 }],
  ['upper', 'Z', 7, { set: 'upper', index: 25 }],
  ['lower', 'b', 14, undefined],
  ['digits', 'b', 1, undefined],
])('after %s %s, %i days ago, practice goes on at %j', (set, ch, daysAgo, place) => {
  const latest = withTry([], wrote(set, ch), NOW - daysAgo * DAY_MS);
  expect(placeToPickUp(withTry(latest, wrote('digits', '1'), NOW - 20 * DAY_MS), NOW)).toEqual(place);
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setFamilyTz } from '@/foundation/clock/familyTime';
import { atFrom, dueText, isLate, remindText } from './due';

beforeEach(() => {
  setFamilyTz('America/Chicago');
  // Saturday evening in Chicago, already Sunday in UTC; the clocks go forward that night.
  vi.setSystemTime('2026-03-08T03:00:00Z');
});
afterEach(() => vi.useRealTimers());

test.each([
  [null, '', false],
  ['2026-03-06', 'Late', true],
  ['2026-03-07', 'Today', false],
  ['2026-03-08', 'Tomorrow', false],
  ['2026-03-13', 'Fri', false],
  ['2026-03-14', 'Mar 14', false],
])('%s is due “%s”', (day, text, late) => {
  expect([dueText(day), isLate(day)]).toEqual([text, late]);
});

test('reminders keep the household’s wall time across the clock change', () => {
  expect([atFrom(0, 18, 0), atFrom(1, 8, 0)]).toEqual([
    '2026-03-08T00:00:00.000Z',
    '2026-03-08T13:00:00.000Z',
  ]);
  expect(remindText(atFrom(0, 18, 0))).toMatch(/^Sat 6:00\sPM$/);
});

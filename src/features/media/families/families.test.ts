import { expect, test } from 'vitest';
import { setFamilyTz } from '@/foundation/clock/familyTime';
import type { MeRecord } from '@/foundation/session/records';
import { grouped, isWholeCode } from './codes';
import { dayOf, eventDetails } from './dates';
import type { FamilySharedEvent } from './records';
import { mayConnect } from './sharing';

test.each([
  [{}, true],
  [{ role: 'kid' }, false],
  [{ shared: true }, false],
  [{ turn: { until: 1 } }, false],
  [{ support: { name: 'Sam', until: 1 } }, false],
])('a grown-up’s session with %j may connect families: %s', (differences, may) => {
  expect(mayConnect({ role: 'grownup', shared: false, ...differences } as MeRecord)).toBe(may);
});

test('a code is twelve letters and digits, whatever stands between them', () => {
  expect(['abcd efgh jk23', 'ABCD-EFGH-JKM', 'ABCDEFGHJKMNP'].map(isWholeCode)).toEqual([true, false, false]);
  expect(grouped('ABCDEFGHJKMN')).toBe('ABCD-EFGH-JKMN');
});

test('a link was made on its day, whether the server tells that or the moment', () => {
  setFamilyTz('America/Chicago');
  expect(['2025-03-05', '2025-03-06T01:00:00Z'].map(dayOf)).toEqual(['Mar 5, 2025', 'Mar 5, 2025']);
});

test.each<[Partial<FamilySharedEvent>, string]>([
  [{ next: '2025-03-05', time: '19:30' }, 'Wed, Mar 5, 2025 at 7:30pm'],
  [{ days: 3 }, 'was Wed, Mar 5, 2025 (3 days)'],
  [{ days: 3, time: '07:00' }, 'was Wed, Mar 5, 2025 at 7am'],
  [{ repeat: { freq: 'daily', interval: 1 } }, 'ended · repeats daily'],
  [
    { next: '2025-03-19', time: '12:00', repeat: { freq: 'weekly', interval: 2, until: '2025-06-01' } },
    'next Wed, Mar 19, 2025 at 12pm · repeats every 2 weeks, until Sun, Jun 1, 2025',
  ],
])('a shared event with %j reads %s', (differences, line) => {
  const event = {
    id: 'e',
    title: 'E',
    link: 'l',
    day: '2025-03-05',
    days: 1,
    time: null,
    next: null,
    repeat: null,
  };
  expect(eventDetails({ ...event, ...differences })).toBe(line);
});

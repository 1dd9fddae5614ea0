import { expect, test } from 'vitest';
import { asOfNow } from '@/foundation/offline/dayRule';
import { DAY_RULES } from './offlineRules';

/** A Wednesday morning, for an answer of Tuesday evening. */
const TIMES = { savedAt: Date.parse('2026-05-12T20:00'), now: Date.parse('2026-05-13T13:10') };

const hours = (day: string) => ['12', '13', '14'].map((hour) => ({ at: `${day}T${hour}:00` }));

test.each<[path: string, saved: object, now: object]>([
  ['/v1/school?from=2026-05-11&days=7', { today: '2026-05-12', days: [] }, { today: '2026-05-13', days: [] }],
  [
    '/v1/chores',
    {
      lateFrom: { morning: 12 },
      chores: [
        { id: 'bed', slot: 'morning', days: 127, today: true, done_id: 'd1', done_by: 'nora', done_paid: 2 },
        { id: 'bins', slot: 'any', days: 2, today: true, done_id: null },
        { id: 'piano', slot: 'any', days: 4, today: false, done_id: null },
      ],
    },
    {
      chores: [
        { id: 'bed', today: true, late: true, done_id: null, done_by: null, done_paid: null },
        { id: 'bins', today: false },
        { id: 'piano', today: true, late: false },
      ],
    },
  ],
  [
    '/v1/house',
    {
      today: '2026-05-11',
      jobs: [
        { days: 1, since: null },
        { days: 9, since: 3 },
      ],
    },
    {
      today: '2026-05-13',
      jobs: [
        { days: -1, since: null },
        { days: 7, since: 5 },
      ],
    },
  ],
  [
    '/v1/weather',
    {
      today: '2026-05-12',
      now: { temp: 60 },
      days: ['2026-05-12', '2026-05-13', '2026-05-14'].map((day) => ({ day, hours: hours(day) })),
    },
    {
      now: null,
      days: [
        { day: '2026-05-13', hours: [{ at: '2026-05-13T13:00' }, { at: '2026-05-13T14:00' }] },
        { day: '2026-05-14', hours: hours('2026-05-14') },
      ],
    },
  ],
  [
    '/v1/storage',
    {
      items: [{ days_left: 0, level: 'urgent' }],
      kitchen: [{ days_left: null, level: 'none' }],
      expiring: [],
    },
    { items: [{ days_left: -1, level: 'expired' }], kitchen: [{ days_left: null, level: 'none' }] },
  ],
  [
    '/v1/games',
    { role: 'kid', today: { brain: 30, brainCap: 30, iron: 2, locked: true } },
    { role: 'kid', today: { brain: 0, brainCap: 30, iron: 0, locked: false } },
  ],
  ['/v1/routines/now', { runs: [{ state: 'up' }], wakeSound: 'birds' }, { runs: [], wakeSound: 'birds' }],
  ['/v1/bank/screen/now', { kids: [{ id: 'theo', left: 0 }] }, { kids: [] }],
])('the next day, a saved answer of %s is that day’s', (path, saved, later) => {
  expect(asOfNow(saved, { path, ...TIMES }, DAY_RULES)).toMatchObject(later);
  expect(
    asOfNow(saved, { path, savedAt: TIMES.savedAt, now: Date.parse('2026-05-11T23:00') }, DAY_RULES),
  ).toBe(saved);
});

import { expect, test } from 'vitest';
import { inSleep } from './sleepWindows';

const DAYS = { Sun: '2026-05-10', Mon: '2026-05-11', Tue: '2026-05-12' };

test.each<[string, number, keyof typeof DAYS, string, boolean]>([
  ['22:00-06:00', 1, 'Mon', '22:00', true],
  ['22:00-06:00', 1, 'Tue', '05:59', true],
  ['22:00-06:00', 1, 'Tue', '06:00', false],
  ['22:00-06:00', 1, 'Mon', '05:00', false],
  ['22:00-06:00', 64, 'Mon', '05:00', true],
  ['09:00-15:00', 31, 'Mon', '09:00', true],
  ['09:00-15:00', 31, 'Mon', '15:00', false],
  ['09:00-15:00', 31, 'Sun', '12:00', false],
  ['08:00-08:00', 1, 'Mon', '07:59', false],
  ['08:00-08:00', 1, 'Tue', '07:59', true],
])('%s on days %i, %s %s: %s', (hours, days, day, time, asleep) => {
  const [from = '', to = ''] = hours.split('-');
  expect(inSleep([{ from, to, days }], 'Asia/Tokyo', `${DAYS[day]}T${time}:00+09:00`)).toBe(asleep);
});

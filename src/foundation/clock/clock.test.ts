import { expect, test } from 'vitest';
import { clock, startClock } from './clock';
import { familyToday } from './familyTime';
import { DAY_MS } from './units';

test('on a device whose clock is a week behind, today is the server’s', () => {
  startClock();
  const at = Date.now() + 7 * DAY_MS;
  clock.noteServerDate(String(at), clock.mono(), clock.mono());
  expect(familyToday()).toBe(familyToday(at));
});

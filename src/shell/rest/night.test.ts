import { expect, test } from 'vitest';
import { inHours } from './night';

test.each([
  ['23:15', '22:00', '06:30', true],
  ['06:29', '22:00', '06:30', true],
  ['06:30', '22:00', '06:30', false],
  ['13:00', '13:00', '15:00', true],
  ['15:00', '13:00', '15:00', false],
  ['08:00', '08:00', '08:00', false],
])('%s within %s to %s: %s', (time, from, to, within) => expect(inHours(time, from, to)).toBe(within));

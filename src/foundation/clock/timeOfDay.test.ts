import { expect, test } from 'vitest';
import { hm } from './timeOfDay';

test('short times', () => {
  expect(['17:00', '07:30', '00:05', '12:00', '2026-12-20T09:45'].map(hm).join(' ')).toBe(
    '5pm 7:30am 12:05am 12pm 9:45am',
  );
});

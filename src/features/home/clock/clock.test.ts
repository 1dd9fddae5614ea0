import { expect, test } from 'vitest';
import { secureStore } from '@/native/secureStore';
import { longDate, sayTime, shortTime } from './clockWords';
import { readFace } from './faceChoice';
import { emWidth } from './timeSize';

test.each([
  [0, 0, 'It’s twelve o’clock'],
  [15, 2, 'It’s about three o’clock'],
  [15, 3, 'It’s about five past three'],
  [15, 30, 'It’s half past three'],
  [15, 33, 'It’s about twenty-five to four'],
  [12, 45, 'It’s quarter to one'],
  [8, 57, 'It’s about five to nine'],
  [23, 59, 'It’s about twelve o’clock'],
])('%i:%i is said “%s”', (hour, minute, words) => {
  expect(sayTime(hour, minute)).toBe(words);
});

test('time and date are the family’s, and the device’s in a zone that is not known', () => {
  const at = Date.parse('2026-12-21T06:05:00Z');
  expect(shortTime('America/Chicago', at)).toBe('12:05');
  expect(longDate('America/Denver', at)).toBe('Sunday, December 20');
  expect(longDate('Mars/Olympus', at)).toBe(new Date(at).toDateString());
});

test.each([
  ['12:45', 2.73],
  ['1:05', 2.14],
  ['', 0.08],
])('“%s” is about %f em wide', (text, ems) => {
  expect(emWidth(text)).toBeCloseTo(ems);
});

test.each([
  ['flip', 'flip'],
  ['Analog', 'big'],
  ['', 'big'],
])('the stored face “%s” reads as %s', async (stored, face) => {
  await secureStore.set('orvo.clockface', stored);
  expect(await readFace()).toBe(face);
});

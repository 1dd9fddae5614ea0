import { expect, test } from 'vitest';
import { setFamilyTz } from '@/foundation/clock/familyTime';
import type { DeviceKind, DeviceRecord, ReportedSetup } from '@/kits/family/deviceRecords';
import { splitDevices } from '@/kits/family/devices';
import { clockLine, presenceOf, whoLine } from './deviceLines';
import { howFar } from './howFar';

setFamilyTz('America/Chicago');

/** 8 PM on March 5 for the family, already March 6 in UTC. */
const NOW = Date.parse('2025-03-06T02:00:00Z');
const minutesAgo = (minutes: number) => new Date(NOW - minutes * 60_000).toISOString();
const device = (more: Partial<DeviceRecord>): DeviceRecord => ({
  id: 'd',
  name: 'D',
  kind: 'frame',
  ...more,
});
const plain = (text: string) => text.replace(/\s/g, ' ');

test.each<[DeviceKind, number | null, boolean | undefined, string]>([
  ['frame', null, undefined, 'Never connected yet'],
  ['frame', 1.999, true, 'Online now'],
  ['frame', 2, false, 'Offline since 7:58 PM'],
  ['frame', 300, false, 'Offline since 3:00 PM'],
  ['frame', 1440, false, 'Offline since Mar 4, 8:00 PM'],
  ['phone', null, true, 'Connected'],
  ['phone', 1, true, 'Connected · used just now'],
  ['phone', 59, true, 'Connected · used 59 minutes ago'],
  ['phone', 89, true, 'Connected · used 1 hour ago'],
  ['pc', 90, true, 'Connected · used 2 hours ago'],
  ['pc', 47.5 * 60, true, 'Connected · used 2 days ago'],
])('a %s seen %s minutes ago: here %s, %s', (kind, minutes, here, line) => {
  const last_seen = minutes === null ? null : minutesAgo(minutes);
  const presence = presenceOf(device({ kind, last_seen }), NOW);
  expect([presence.here, plain(presence.words)]).toEqual([here, line]);
});

test.each<[ReportedSetup, string]>([
  [{ owner: true, adb: null, until: minutesAgo(-10) }, ' · remote setup closed'],
  [{ owner: true, adb: true, until: minutesAgo(-10) }, ' · remote setup open until 8:10 PM'],
  [{ owner: true, adb: true, until: minutesAgo(10) }, ' · remote setup open'],
  [{ owner: false, adb: true, until: null }, ' · remote setup open (Hobri not in charge)'],
  [{ owner: false, adb: false, until: null }, ''],
])('remote setup %j', (setup, part) => {
  expect(plain(whoLine(device({ setup }), NOW))).toBe(`kitchen screen${part}`);
  expect(whoLine(device({ setup, kind: 'pc', person: 'Nora' }), NOW)).toBe('Nora’s computer');
});

test('the clock line says which way it was wrong, and whether it could be set', () => {
  const at = minutesAgo(0);
  expect(plain(clockLine({ at, by: 7_200_000, how: 'saved', ok: true }))).toBe(
    '🕒 Hobri set its clock Mar 5, 8:00 PM (it was 2 hours behind, from the last time it knew)',
  );
  expect(plain(clockLine({ at, by: -300_000, how: 'server', ok: false }))).toBe(
    '🕒 Its clock is 5 minutes ahead and Hobri couldn’t set it (Mar 5, 8:00 PM)',
  );
});

test('history lists the latest removal first; the connected keep their order', () => {
  const removed: Record<string, string> = { old: minutesAgo(60), recent: minutesAgo(1) };
  expect(splitDevices(['z', 'old', 'a', 'recent'], (name) => removed[name])).toEqual({
    connected: ['z', 'a'],
    history: ['recent', 'old'],
  });
});

test.each([
  [0, '0 minutes'],
  [-1, '1 minute'],
  [119.4, '119 minutes'],
  [119.6, '2 hours'],
  [2880, '2 days'],
  [20_160, '2 weeks'],
])('%d minutes read as %s', (minutes, words) => {
  expect(howFar(minutes * 60_000)).toBe(words);
});

import { expect, test } from 'vitest';
import { seenLine, presenceOf } from './family/lines';
import { familiesShown, type SortKey } from './overview/families';
import type { StaffDevice, StaffFamilyRow } from './records';
import { copyLines } from './releases/lines';

const family = (name: string, more: Partial<StaffFamilyRow>): StaffFamilyRow => {
  return { id: name, name, supportOn: false, people: 1, devices: 0, photoMB: 0, versions: [], ...more };
};

const FAMILIES = [
  family('Contest', { photoMB: 3 }),
  family('baker', { channel: 'test', lastActive: '2026-01-01', created: '2025-06-01' }),
  family('Adams', { versions: ['web/1.4-RC'], lastActive: '2026-02-01', created: '2025-01-01', photoMB: 9 }),
];

test.each<[string, SortKey, string]>([
  ['', 'active', 'Adams baker Contest'],
  ['', 'new', 'baker Adams Contest'],
  ['', 'photos', 'Adams Contest baker'],
  [' TEST ', 'name', 'baker Contest'],
  ['tes', 'name', 'Contest'],
  ['1.4', 'name', 'Adams'],
  ['RC', 'name', ''],
])('a search for %j by %s lists %j', (search, sort, names) => {
  expect(
    familiesShown(FAMILIES, search, sort)
      .map(({ name }) => name)
      .join(' '),
  ).toBe(names);
});

const FRAME: StaffDevice = { id: '1', name: 'Hall', kind: 'frame' };

test.each([
  ['frame', 119, { here: true, words: 'Online now' }],
  ['frame', 120, { here: false, words: 'Offline' }],
  ['phone', 9999, { here: true, words: 'Connected' }],
])('a %s heard from %i seconds ago is %j', (kind, seconds, presence) => {
  expect(presenceOf({ ...FRAME, kind, lastSeen: new Date(0).toISOString() }, seconds * 1000)).toEqual(
    presence,
  );
});

test.each([
  ['frame', true, true, ' · remote setup open'],
  ['frame', true, null, ' · remote setup closed'],
  ['frame', false, true, ' · remote setup open (not device owner)'],
  ['frame', false, false, ' · not device owner'],
  ['phone', true, true, ''],
])('a %s with owner %s and adb %s adds %j', (kind, owner, adb, words) => {
  expect(seenLine({ ...FRAME, kind, setup: { owner, adb } })).toBe(
    `Last seen never · app version not known yet${words}`,
  );
});

test('a channel’s lines cut script versions but not the package’s, and mark what is missing', () => {
  const ota = [{ runtime: '1.0', version: '0123456789' }, { runtime: '2.0' }];
  expect(copyLines({ ota, apk: { version: '10.20.30-beta' } })).toEqual([
    '🌐 Web: none',
    '📲 Update for app 1.0: 01234567 · —',
    '📲 Update for app 2.0: ? · —',
    '🤖 Android app: 10.20.30-beta · —',
  ]);
  expect(copyLines({ web: {}, ota: [], apk: { versionCode: 7 } })).toEqual([
    '🌐 Web: ? · —',
    '📲 Update: none',
    '🤖 Android app: 7 · —',
  ]);
});

import { expect, test } from 'vitest';
import { checkLine, versionLine } from './versionLines';

const app = (platform: string, build: string) => ({ version: '2.3.0', platform, build });
const RELEASE = { versionCode: 42, versionName: '2.4.0' };
const NEWEST = 'This is the newest app.';
const UNKNOWN = 'Couldn’t check just now. Try again later.';

test.each([
  [app('android', '41'), 'Hobri 2.3.0 (Android app, build 41)'],
  [app('ios', ''), 'Hobri 2.3.0 (iPhone app)'],
  [null, 'Hobri Android app (the version number couldn’t be read just now)'],
])('%j is called %s', (version, line) => {
  expect(versionLine(version)).toBe(line);
});

test.each([
  [app('android', '9'), RELEASE, 'Hobri 2.4.0 is ready. Restart the app to see the Update card.'],
  [app('android', '42'), RELEASE, NEWEST],
  [app('web', ''), RELEASE, NEWEST],
  [app('ios', '7'), RELEASE, NEWEST],
  [app('android', '41'), null, UNKNOWN],
  [app('android', ''), RELEASE, UNKNOWN],
  [null, RELEASE, UNKNOWN],
])('%j against %j: %s', (version, release, line) => {
  expect(checkLine(version, release)).toBe(line);
});

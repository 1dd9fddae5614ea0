import { beforeAll, expect, test } from '@jest/globals';
import { screen } from 'expo-router/testing-library';
import { FAMILY } from '../../dev-server/demo';
import { open, pathNow, press, server, startApp } from './app';

beforeAll(async () => {
  server.demo.settings.helpWanted = true;
  await startApp('staff');
});

// Everybody else gets a refusal at these addresses, so the walks of every route never draw them.
test.each([
  ['/staff', /The Parkers/],
  ['/staff?tab=overview', /devices? in \d+ famil/],
  [`/staff/family?id=${FAMILY.id}`, /Garden/],
  ['/staff/releases', /Timers ring louder/],
])('%s', async (address, shown) => {
  await open(address);
  expect(screen.queryAllByText(shown).length).toBeGreaterThan(0);
});

test('staff enter a family that asked for help', async () => {
  await open('/admin/support');
  await press('Help this family');
  expect(pathNow()).toBe('/home');
  expect(screen.queryAllByText(/Helping The Parkers as Sam/).length).toBe(1);
});

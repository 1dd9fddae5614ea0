import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setFamilyTz } from '@/foundation/clock/familyTime';
import { asPreset, duePresets, reminderPresets } from './presets';

beforeEach(() => setFamilyTz('America/Chicago'));
afterEach(() => vi.useRealTimers());

test.each([
  ['Friday night', '2026-03-14T03:00Z', '2026-03-14'],
  ['Saturday', '2026-03-14T18:00Z', '2026-03-21'],
  ['Sunday', '2026-03-15T18:00Z', '2026-03-21'],
])('on a %s, Saturday is the coming one', (_, now, saturday) => {
  vi.setSystemTime(now);
  expect(duePresets()).toContainEqual([saturday, 'Saturday']);
});

test('a reminder matches its preset however the server writes the moment', () => {
  vi.setSystemTime('2026-03-10T15:00Z');
  expect(reminderPresets(0)).toContainEqual([asPreset('2026-03-10T18:00:00-05:00'), 'Tonight 6 pm']);
});

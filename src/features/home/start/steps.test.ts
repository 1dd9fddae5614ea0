import { expect, test } from 'vitest';
import type { MeRecord } from '@/foundation/session/records';
import type { StartRecord, StepKey } from './records';
import { openStep, startFor, stepRows } from './steps';

const GROWNUP: MeRecord = {
  role: 'grownup',
  shared: false,
  household: { id: 'h', name: 'Us' },
  features: {},
};

test.each<[Partial<MeRecord>, boolean]>([
  [{}, true],
  [{ role: 'kid' }, false],
  [{ shared: true }, false],
  [{ turn: { until: 1 } }, false],
  [{ support: { name: 'Sam', until: 1 } }, false],
])('%j gets the card: %s', (me, shown) => {
  expect(startFor({ ...GROWNUP, ...me })).toBe(shown);
});

test.each<[StartRecord['steps'], StepKey | null, boolean, StepKey | undefined]>([
  [{ birthdays: false, place: false, pin: true }, null, false, 'place'],
  [{ pin: true, kids: false, birthdays: false }, 'birthdays', false, 'birthdays'],
  [{ pin: true, kids: false }, 'pin', false, 'kids'],
  [{ pin: false, kids: true }, null, true, 'kids'],
  [{ pin: true, kids: true }, 'kids', false, undefined],
])('of %j, with %s opened and kids added %s, %s is open', (steps, opened, kidsAdded, open) => {
  expect(openStep(stepRows(steps, kidsAdded), opened, kidsAdded)).toBe(open);
});

import { expect, test } from 'vitest';
import { NEW_SLEEP_TIME, sleepProblem } from './times';

const BAD_TIME = 'Sleep times look like 22:30 (24-hour).';

test.each([
  [[], null],
  [[{ from: '00:00', to: '23:59' }], null],
  [[{ from: '9:00' }], BAD_TIME],
  [[{ to: '24:00' }], BAD_TIME],
  [[{ days: 0 }, { to: '21:60' }], BAD_TIME],
  [[{}, { days: 0 }], 'Pick at least one day for each sleep time.'],
])('sleep times changed by %j have the problem %j', (changes, problem) => {
  expect(sleepProblem(changes.map((change) => ({ ...NEW_SLEEP_TIME, ...change })))).toBe(problem);
});

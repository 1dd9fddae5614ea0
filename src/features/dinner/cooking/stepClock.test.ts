import { expect, test } from 'vitest';
import { planLine, steppedMinutes } from './planWords';
import type { CookingDish } from './records';
import { readClock } from './stepClock';
import { stepPlan } from './stepPlan';

const steps = ['Chop.', 'Simmer 10 minutes.', 'Rest 5 minutes.'];
const plan = steps.map((text) => stepPlan(text, null, []));
const start = new Date(0).toISOString();

function readAfter(secs: number, step: number, extra = 0) {
  const dish = { id: 'soup', step, steps, plan } as CookingDish;
  return readClock(dish, { at: start, stepAt: start, extra }, secs * 1000);
}

test.each([
  [61, 0, 0, 'Step 1 · 1:01', 961],
  [598, 1, 0, 'Step 2 · 0:02 left', 900],
  [700, 1, 0, 'Step 2 time’s up — +5 min or Next', 1000],
  [600, 1, 300, 'Step 2 · 5:00 left', 1200],
])('%i s into step %i with %i s added', (secs, step, extra, status, doneAfterSecs) => {
  expect(readAfter(secs, step, extra)).toMatchObject({ status, doneAt: doneAfterSecs * 1000 });
});

test('a dish that comes without planned times counts up', () => {
  const dish = { id: 'soup', step: 1, steps, plan: null } as CookingDish;
  const reading = readClock(dish, { at: start, stepAt: start, extra: 0 }, 61_000);
  expect(reading).toMatchObject({ status: 'Step 2 · 1:01', doneAt: null });
});

test('the chime belongs to the moment that time runs out, and again to the end of added time', () => {
  const [before, at, justAfter, later] = [599, 600, 604, 605].map((secs) => readAfter(secs, 1).chimeKey);
  expect([before, justAfter, later]).toEqual([null, at, null]);
  expect([null, at]).not.toContain(readAfter(900, 1, 300).chimeKey);
});

test.each([
  ['Stir.', null, [], 'No time for this step'],
  ['Boil 5 min.', null, [], 'Planned 5 min'],
  ['Boil 5 min.', null, [420, 420], 'Usually takes 7 min (recipe says 5 min)'],
  [
    'Boil 5 min.',
    540,
    [420, 420],
    'Planned 9 min · set by a grown-up · usually takes 7 min · recipe says 5 min',
  ],
])('the plan line of “%s”', (text, set, took, line) =>
  expect(planLine(stepPlan(text, set, took))).toBe(line),
);

test('the time editor moves by one minute up to twenty, and by five beyond', () => {
  expect([19, 20, 718].map((minutes) => steppedMinutes(minutes, 1))).toEqual([20, 25, 720]);
  expect([1, 20, 21].map((minutes) => steppedMinutes(minutes, -1))).toEqual([1, 19, 16]);
});

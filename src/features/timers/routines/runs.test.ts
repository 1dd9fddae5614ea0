import { expect, test } from 'vitest';
import type { RoutineKey, RoutineRun, RunState } from './records';
import { cardsFor, pickRun } from './runs';

function run(state: RunState, routine: RoutineKey = 'evening', show = true): RoutineRun {
  const empty = { name: '', emoji: '', startAt: '', goalAt: '', team: [], kids: [], tokens: {} };
  return { ...empty, id: `${routine} ${state}`, routine, state, show };
}

test.each([
  [[run('done'), run('check'), run('up')], 'up'],
  [[run('planned'), run('down', 'evening', false), run('check')], 'check'],
  [[run('up', 'evening', false), run('cancelled'), run('done')], 'cancelled'],
  [[run('up', 'evening', false)], undefined],
])('the board shows the most pressing of the runs on show (%#)', (runs, state) => {
  expect(pickRun(runs)?.state).toBe(state);
});

test('a grown-up gets a card for each routine, and one for an earlier run that still waits', () => {
  const ids = (runs: RoutineRun[]) => cardsFor(runs).map((card) => card.run?.id);
  expect(ids([])).toEqual([undefined, undefined]);
  expect(ids([run('check'), run('done', 'morning'), run('planned')])).toEqual([
    'evening planned',
    'morning done',
    'evening check',
  ]);
  expect(ids([run('check'), run('done')])).toEqual(['evening check', undefined]);
});

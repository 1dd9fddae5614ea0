import type { RoutineKey, RoutineRun, RoutineStep, RunState } from '@/features/timers/routines/records';
import { ROUTINE_KEYS } from '@/features/timers/routines/records';
import { dayBit } from '@/foundation/clock/weekdayMask';
import { range } from '@/foundation/range';
import { MINUTE } from '../../../core/clock';
import type { Household, Member } from '../../../core/household';
import { newId } from '../../../core/ids';
import { perHousehold } from '../../../core/state';
import { racersOf, setupOf } from './setup';

/** A run that is still unfinished this long after its goal leaves the boards. */
export const GRACE = 45 * MINUTE;
const SAMPLE_DAYS = 12;

export type Task = RoutineStep & { doneAt?: number };

export interface Lane {
  kid: Member;
  place: number | null;
  wet: boolean;
  tasks: Task[];
  finishedAt?: number;
}

export interface Run {
  id: string;
  routine: RoutineKey;
  day: string;
  state: RunState;
  /** When it entered its state. */
  movedAt: number;
  startAt: number;
  goalAt: number;
  /** When the kids' own clocks started. */
  upAt?: number;
  team: Task[];
  lanes: Lane[];
  tokens: RoutineRun['tokens'];
  hidden?: boolean;
}

function lineUp(household: Household, routine: RoutineKey): Pick<Run, 'team' | 'lanes'> {
  const steps = setupOf(household).steps.filter((step) => step.routine === routine);
  const [up = [], down = []] = ['up', 'down'].map((phase) => steps.filter((step) => step.phase === phase));
  const [team, own] = routine === 'evening' ? [down, up] : [[], [...up, ...down]];
  return {
    team: structuredClone(team),
    lanes: racersOf(household).map((kid) => ({
      kid,
      place: null,
      wet: false,
      tasks: structuredClone(own.filter(({ people }) => !people || people.includes(kid.id))),
    })),
  };
}

export function planRun(household: Household, routine: RoutineKey, day = household.today()): Run {
  const { eveningAt, eveningLead, morningAt, morningBy } = setupOf(household).settings;
  const evening = routine === 'evening';
  const goalAt = household.at(day, evening ? eveningAt : morningBy);
  const startAt = evening ? goalAt - eveningLead * MINUTE : household.at(day, morningAt);
  const plan = { id: newId('run'), routine, day, startAt, goalAt, movedAt: startAt, tokens: {} };
  return { ...plan, state: 'planned', ...lineUp(household, routine) };
}

export const tasksOf = ({ tasks, wet }: Lane): Task[] => tasks.filter((task) => wet || !task.wetOnly);
export const isHere = (run: Run, lane: Lane): boolean => run.routine === 'morning' || lane.place !== null;

export function move(run: Run, state: RunState, at: number): void {
  Object.assign(run, { state, movedAt: at });
  if (state === 'up') run.upAt ??= at;
}

/** Stops or restarts each kid's clock after a change, and asks for the check once all have finished. */
export function judge(run: Run, at: number): void {
  for (const lane of run.lanes) {
    const finished = isHere(run, lane) && tasksOf(lane).every((task) => task.doneAt);
    lane.finishedAt = finished ? (lane.finishedAt ?? at) : undefined;
  }
  const state = run.lanes.every((lane) => lane.finishedAt) ? 'check' : 'up';
  if (state !== run.state) move(run, state, at);
}

/** A finished run, with times that differ from day to day but are the same at every start. */
function sampleRun(household: Household, routine: RoutineKey, daysAgo: number): Run {
  const run = planRun(household, routine, household.today(-daysAgo));
  move(run, 'up', run.startAt);
  for (const [i, lane] of run.lanes.entries()) {
    lane.place = routine === 'evening' ? ((i + daysAgo) % run.lanes.length) + 1 : null;
    let at = run.startAt;
    for (const [j, task] of tasksOf(lane).entries()) {
      at += (70 + 6 * daysAgo + (((daysAgo * 37 + i * 53) * (j + 2)) % 110)) * 1000;
      task.doneAt = at;
    }
    lane.finishedAt = at;
    run.tokens[lane.kid.id] = { tokens: lane.place === 1 ? 3 : 2 };
  }
  move(run, 'done', run.goalAt);
  return run;
}

const keptRuns = perHousehold((household): Run[] =>
  range(household.isDemo ? SAMPLE_DAYS : 0)
    .map((i) => SAMPLE_DAYS - i)
    .flatMap((daysAgo) => ROUTINE_KEYS.map((routine) => sampleRun(household, routine, daysAgo))),
);

/** Forgets a run that has not started, so that it is planned again from changed settings. */
export function replan(household: Household, routine: RoutineKey): void {
  const runs = keptRuns(household);
  const index = runs.findIndex((run) => run.routine === routine && run.state === 'planned');
  if (index >= 0) runs.splice(index, 1);
}

/** Every run, oldest first, with today's planned and moved on as far as the clock has come. */
export function runsOf(household: Household): Run[] {
  const runs = keptRuns(household);
  const { settings } = setupOf(household);
  const now = household.now();
  const weekday = dayBit(household.local().weekday);

  for (const routine of ROUTINE_KEYS) {
    if (!settings[`${routine}On`] || !(settings[`${routine}Days`] & weekday)) continue;
    if (runs.some((run) => run.routine === routine && run.day === household.today())) continue;
    const run = planRun(household, routine);
    if (now < run.goalAt + GRACE) runs.push(run);
  }
  for (const run of runs) {
    if (run.state === 'planned') {
      Object.assign(run, lineUp(household, run.routine));
      if (run.startAt <= now) move(run, run.routine === 'evening' ? 'down' : 'up', run.startAt);
    }
    if (run.state === 'down' && run.goalAt <= now) move(run, 'up', run.goalAt);
  }
  return runs;
}

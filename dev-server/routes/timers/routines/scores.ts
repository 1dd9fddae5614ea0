import type {
  KidStats,
  Racer,
  RoutineKey,
  RoutineRun,
  RoutineStatsPage,
  Times,
} from '@/features/timers/routines/records';
import { ROUTINES } from '@/features/timers/routines/words';
import { sum, sumOf } from '@/foundation/sum';
import { iso, MINUTE } from '../../../core/clock';
import type { Household, Member } from '../../../core/household';
import { GRACE, isHere, runsOf, tasksOf, type Lane, type Run, type Task } from './runs';
import { setupOf } from './setup';

const seconds = (ms: number) => Math.round(ms / 1000);
const laneOf = (run: Run, kid: Member) => run.lanes.filter((lane) => lane.kid.id === kid.id);

function totalOf({ upAt }: Run, { finishedAt }: Lane): number | null {
  return upAt && finishedAt ? seconds(finishedAt - upAt) : null;
}

/** The time that is compared: a wet-bed morning's shower doesn't count. */
function fairOf(household: Household, run: Run, lane: Lane): number | null {
  const total = totalOf(run, lane);
  const shower = lane.wet ? setupOf(household).settings.showerMin * 60 : 0;
  return total === null ? null : Math.max(0, total - shower);
}

function timesOf(oldestFirst: (number | null)[]): Times {
  const times = oldestFirst.filter((time) => time !== null);
  if (times.length === 0) return { last: null, avg: null, best: null };
  const avg = Math.round(sum(times) / times.length);
  return { last: times.at(-1) ?? null, avg, best: Math.min(...times) };
}

function countedRuns(household: Household, routine: RoutineKey): Run[] {
  return runsOf(household).filter(
    (run) => run.routine === routine && run.upAt && !run.hidden && run.state !== 'cancelled',
  );
}

function winnerOf({ routine, lanes }: Run): string | null {
  if (routine === 'morning') return null;
  const first = Math.min(...lanes.map((lane) => lane.finishedAt ?? Infinity));
  return lanes.find((lane) => lane.finishedAt === first)?.kid.name ?? null;
}

function shows({ state, startAt, goalAt, movedAt }: Run, now: number): boolean {
  if (state === 'planned') return now >= startAt - 10 * MINUTE;
  if (state === 'down' || state === 'up') return now < goalAt + GRACE;
  return now < movedAt + (state === 'check' ? GRACE : 5 * MINUTE);
}

const stepOf = ({ id, title, emoji, doneAt }: Task) => ({ id, title, emoji, done: !!doneAt });

export function racerOf(household: Household, run: Run, lane: Lane): Racer {
  const { kid, place, wet } = lane;
  const earlier = countedRuns(household, run.routine).filter((other) => other.day < run.day);
  const { best } = timesOf(
    earlier.flatMap((other) => laneOf(other, kid).map((then) => fairOf(household, other, then))),
  );
  const fair = fairOf(household, run, lane);
  return {
    id: kid.id,
    name: kid.name,
    color: kid.color,
    place,
    wet,
    here: isHere(run, lane),
    finished: !!lane.finishedAt,
    totalS: totalOf(run, lane),
    bestS: best,
    newBest: run.routine === 'morning' && fair !== null && best != null && fair < best,
    steps: tasksOf(lane).map(stepOf),
  };
}

export function recordOf(household: Household, run: Run): RoutineRun {
  const { id, routine, state, tokens, lanes } = run;
  return {
    id,
    routine,
    ...ROUTINES[routine],
    state,
    show: shows(run, household.now()),
    startAt: iso(run.startAt),
    goalAt: iso(run.goalAt),
    winner: winnerOf(run),
    firstUp: lanes.find((lane) => lane.place === 1)?.kid.name ?? null,
    team: run.team.map(stepOf),
    kids: lanes.map((lane) => racerOf(household, run, lane)),
    tokens,
  };
}

/** A step's time runs from the tick before it. */
function stepStats(raced: { run: Run; lane: Lane }[]): KidStats['steps'] {
  const timed = new Map<string, { task: Task; times: number[] }>();
  for (const { run, lane } of raced) {
    for (const task of lane.tasks) {
      const { doneAt } = task;
      if (!doneAt) continue;
      const ticksBefore = lane.tasks.map((other) => other.doneAt ?? 0).filter((at) => at < doneAt);
      const time = seconds(doneAt - Math.max(run.upAt ?? 0, ...ticksBefore));
      timed.set(task.id, { task, times: [...(timed.get(task.id)?.times ?? []), time] });
    }
  }
  return [...timed.values()].map(({ task: { phase, title, emoji }, times }) => ({
    phase,
    title,
    emoji,
    ...timesOf(times),
    n: times.length,
  }));
}

function kidStats(household: Household, runs: Run[], kid: Member): KidStats {
  const raced = runs.flatMap((run) => laneOf(run, kid).map((lane) => ({ run, lane })));
  const trend = raced.map(({ run, lane }) => ({
    day: run.day,
    fair: fairOf(household, run, lane),
    place: lane.place,
    wet: lane.wet,
  }));
  return {
    person: kid.id,
    name: kid.name,
    color: kid.color,
    wins: trend.filter(({ place }) => place === 1).length,
    runs: trend.length,
    finished: trend.filter(({ fair }) => fair !== null).length,
    ...timesOf(trend.map(({ fair }) => fair)),
    trend,
    steps: stepStats(raced),
  };
}

export function statsOf(
  household: Household,
  routine: RoutineKey,
  days: number,
  kids: Member[],
): RoutineStatsPage {
  const runs = countedRuns(household, routine).filter((run) => run.day > household.today(-days));
  return {
    kids: kids.map((kid) => kidStats(household, runs, kid)).filter((stats) => stats.runs > 0),
    recent: runs.toReversed().map((run) => ({
      id: run.id,
      day: run.day,
      state: run.state,
      tokens: sumOf(Object.values(run.tokens), (given) => given?.tokens ?? 0),
      winner: winnerOf(run),
    })),
  };
}

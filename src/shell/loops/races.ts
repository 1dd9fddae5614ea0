import type { beatSeen } from '@/features/timers/beat/beatSeen';
import type { BeatRun } from '@/features/timers/beat/records';
import type { RoutineRun } from '@/features/timers/routines/records';
import { underWay } from '@/features/timers/routines/runs';

type Seen = typeof beatSeen;
type Race = Pick<BeatRun, 'id' | 'state'>;

/** A race opens by itself once at its start, and once more for the results if it was closed before them. */
export function raceWantsScreen({ id, state }: Race, seen: Seen): boolean {
  if (state === 'running') return !seen.opened.has(id);
  return state === 'starred' && seen.closed.has(id) && !seen.results.has(id);
}

export const awaitsTokens = ({ id, state }: Race, seen: Seen): boolean =>
  state === 'done' && seen.closed.has(id);

/** Whether a routine has begun a stage that isn't in `marks`. It is marked, so each stage opens the board once. */
export function markNewStages(
  runs: Pick<RoutineRun, 'id' | 'state' | 'show'>[],
  marks: Set<string>,
): boolean {
  const before = marks.size;
  for (const run of runs) if (run.show && underWay(run)) marks.add(`${run.id}:${run.state}`);
  return marks.size > before;
}

import type { Racer, RoutineKey, RoutineRun, RoutineSettings } from './records';

export const underWay = ({ state }: Pick<RoutineRun, 'state'>) => state === 'down' || state === 'up';

/** The run for the boards. */
export function pickRun(runs: RoutineRun[]): RoutineRun | undefined {
  const shown = runs.filter((run) => run.show);
  return shown.find(underWay) ?? shown.find((run) => run.state === 'check') ?? shown[0];
}

/** The run for a routine's card on a grown-up's phone. */
export function cardRun(runs: RoutineRun[], routine: RoutineKey): RoutineRun | undefined {
  const own = runs.filter((run) => run.routine === routine);
  return own.findLast((run) => run.state !== 'done') ?? own[0];
}

/** What a racer gets unless a grown-up changes it. */
export function usualTokens(
  routine: RoutineKey,
  { finished, place, newBest }: Pick<Racer, 'finished' | 'place' | 'newBest'>,
  settings: RoutineSettings | undefined,
): number {
  if (!settings) return 0;
  return (
    (finished ? settings.finishTokens : 0) +
    (routine === 'evening' && place === 1 ? settings.winTokens : 0) +
    (newBest ? settings.bestTokens : 0)
  );
}

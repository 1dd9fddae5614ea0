import { ROUTINE_KEYS, type Racer, type RoutineKey, type RoutineRun, type RoutineSettings } from './records';

export const underWay = ({ state }: Pick<RoutineRun, 'state'>) => state === 'down' || state === 'up';

/** The run that the boards show: one under way, else one waiting for its check, else the first. */
export function pickRun(runs: RoutineRun[]): RoutineRun | undefined {
  const shown = runs.filter((run) => run.show);
  return shown.find(underWay) ?? shown.find((run) => run.state === 'check') ?? shown[0];
}

/** A grown-up's cards: one for each routine, then one for each earlier run that still waits for its check. */
export function cardsFor(runs: RoutineRun[]): { key: string; routine: RoutineKey; run?: RoutineRun }[] {
  const main = ROUTINE_KEYS.map((routine) => {
    const own = runs.filter((run) => run.routine === routine);
    return { key: routine, routine, run: own.findLast((run) => run.state !== 'done') ?? own[0] };
  });
  const waiting = runs.filter((run) => run.state === 'check' && !main.some((card) => card.run === run));
  return [...main, ...waiting.map((run) => ({ key: run.id, routine: run.routine, run }))];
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

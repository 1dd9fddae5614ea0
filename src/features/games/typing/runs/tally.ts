import type { TypingStats } from '@/kits/games/play/records';

const SLOW_DOWN_FROM = 4;

/** What a run shows of its mistakes. */
interface Slips {
  /** The last key, when it was wrong. */
  wrong: string | undefined;
  /** Several keys in a row were wrong. */
  slow: boolean;
}

export const NO_SLIPS: Slips = { wrong: undefined, slow: false };

/** Counts a run's keys outside React state, so that keys typed faster than the redraw all count. */
export function createTally(now: () => number = Date.now) {
  let keys = 0;
  let right = 0;
  let wrongRun = 0;
  let t0: number | undefined;

  /** Only the first call counts. */
  function startClock(): void {
    t0 ??= now();
  }

  function count(key: string, hit: boolean): Slips {
    startClock();
    keys++;
    if (hit) right++;
    wrongRun = hit ? 0 : wrongRun + 1;
    return hit ? NO_SLIPS : { wrong: key, slow: wrongRun >= SLOW_DOWN_FROM };
  }

  const stats = (): TypingStats => ({ keys, right, ms: Math.max(1, now() - (t0 ?? now())) });

  return { startClock, count, stats };
}

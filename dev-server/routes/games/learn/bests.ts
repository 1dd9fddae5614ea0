import { bestKey, PENALTY_SECONDS } from '@/features/games/learn/race/times';
import type { RaceBestRow, RoundSummaryRow } from '@/features/games/learn/records';
import type { LearnSettings } from '@/kits/games/catalogue/records';
import type { Household } from '../../../core/household';
import { perHousehold } from '../../../core/state';
import { NORA, THEO } from '../../../demo';

const SAMPLES: RaceBestRow[] = [
  { person_id: NORA.id, opts: { op: '+', level: 10 }, ms: 21_400 },
  { person_id: NORA.id, opts: { op: 'mix', level: 20 }, ms: 38_900 },
  { person_id: THEO.id, opts: { op: '+', level: 10 }, ms: 47_200 },
];

export const raceBestsOf = perHousehold(
  ({ isDemo }) => new Map((isDemo ? SAMPLES : []).map((row) => [bestKey(row.person_id, row.opts), row])),
);

interface Race {
  opts: LearnSettings;
  /** The time spent on the racer's own questions. */
  thinkingMs: number;
  /** Only a race run alone can set a best. */
  alone: boolean;
}

/** A racer's row with its time. A new best is kept. */
export function timed(
  household: Household,
  row: RoundSummaryRow,
  { opts, thinkingMs, alone }: Race,
): RoundSummaryRow {
  const ms = thinkingMs + (row.asked - row.right) * PENALTY_SECONDS * 1000;
  const key = bestKey(row.person_id, opts);
  const best = raceBestsOf(household).get(key)?.ms ?? null;
  const newBest = alone && (best === null || ms < best);
  if (newBest) raceBestsOf(household).set(key, { person_id: row.person_id, opts, ms });
  return { ...row, ms, best, newBest };
}

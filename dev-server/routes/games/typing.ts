/*
 * Turns the kept typing runs into a weekly history for the people of the household, plus their
 * best race speeds. The runs are grouped by the Monday of their week, and weekOf boils each group
 * down to speed, best run, count and accuracy. Weeks without runs get no entry, so a reader has to
 * fill the gaps itself.
 */
import type { TypingHistory, TypingWeek } from '@/features/games/typing/records';
import { accuracyOf, wpmOf } from '@/features/games/typing/scoring';
import { sumOf } from '@/foundation/sum';
import type { TypingStats } from '@/kits/games/play/records';
import { DAY, MINUTE } from '../../core/clock';
import type { Household } from '../../core/household';
import { get } from '../../core/route';
import { perHousehold } from '../../core/state';
import { NORA, THEO } from '../../demo';
import { mondayOf } from './scores';

/** A lesson or a race that earned a star. The falling games set their own pace, so they are not kept. */
interface TypingRun extends TypingStats {
  personId: string;
  mode: string;
  at: number;
}

const WEEK = 7 * DAY;

const SAMPLES: [weeksAgo: number, personId: string, mode: string, wpm: number][] = [
  [6, NORA.id, 'l1', 6],
  [5, NORA.id, 'l2', 8],
  [3, NORA.id, 'l3', 9],
  [2, NORA.id, 'l4', 12],
  [1, NORA.id, 'l5', 13],
  [1, NORA.id, 'race', 15],
  [2, THEO.id, 'l1', 4],
  [1, THEO.id, 'l2', 6],
];

export const runsOf = perHousehold((household): TypingRun[] =>
  (household.isDemo ? SAMPLES : []).map(([weeksAgo, personId, mode, wpm]) => {
    // The time is worked back from the speed. Counting the usual five keys to a word, 25 right
    // keys are five words, so a speed of 6 needs 5 / 6 of a minute, or 50 seconds.
    return {
      personId,
      mode,
      at: household.now() - weeksAgo * WEEK,
      right: 25,
      keys: 27,
      ms: (5 * MINUTE) / wpm,
    };
  }),
);

/**
 * The leading 0 makes an empty list give 0, where Math.max alone would give -Infinity. The history
 * route leans on this to tell who has never raced.
 */
const fastest = (runs: TypingRun[]) => Math.max(0, ...runs.map(({ right, ms }) => wpmOf(right, ms)));

export function bestRace(household: Household, personId: string): number {
  return fastest(runsOf(household).filter((run) => run.personId === personId && run.mode === 'race'));
}

function weekOf(personId: string, week: string, runs: TypingRun[]): TypingWeek {
  // Speed and accuracy come from the summed counts, so longer runs weigh more. At five keys to a
  // word, 25 keys in 50 seconds and 25 in 25 seconds make ten words in 75 seconds, a speed of 8,
  // not the 9 that averaging 6 and 12 would give.
  const sum = (count: keyof TypingStats) => sumOf(runs, (run) => run[count]);
  return {
    person_id: personId,
    week,
    wpm: wpmOf(sum('right'), sum('ms')),
    best: fastest(runs),
    runs: runs.length,
    accuracy: accuracyOf(sum('right'), sum('keys')),
  };
}

export const typingRoutes = [
  get('/v1/games/typing/history', ({ household, query, now }): TypingHistory => {
    // The current week counts as one of the weeks asked for, so the default of 8 reaches back
    // seven. A missing, unreadable or zero number also ends up as 8.
    const first = mondayOf(household, now - ((Number(query.weeks) || 8) - 1) * WEEK);
    const weeks = household.people.flatMap(({ id }) => {
      const own = runsOf(household).filter((run) => run.personId === id);
      const mondays = new Set(own.map(({ at }) => mondayOf(household, at)));
      const inWeek = (monday: string) => own.filter(({ at }) => mondayOf(household, at) === monday);
      return [...mondays]
        .filter((monday) => monday >= first)
        .map((monday) => weekOf(id, monday, inWeek(monday)));
    });
    // Whoever has no race speed above 0 is left out of the best list altogether.
    const racers = household.people.filter(({ id }) => bestRace(household, id) > 0);
    const best = Object.fromEntries(racers.map(({ id }) => [id, { race: bestRace(household, id) }]));
    return { weeks, monday: mondayOf(household), best };
  }),
];

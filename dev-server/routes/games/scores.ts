/*
 * Keeps a running list of scored games for the household and adds it up when asked. addPoints
 * appends to the list, and the route folds it into one row per person and game with totals for
 * today, this week and all time. No totals are stored, so the today and week figures move on with
 * the calendar by themselves. The typing history borrows mondayOf, so both count weeks alike.
 */
import type { GameScores, ScoreRow } from '@/features/games/menu/records';
import { LEARN_GAMES } from '@/kits/games/catalogue/learn';
import { PLAY_GAMES } from '@/kits/games/catalogue/play';
import type { Household } from '../../core/household';
import { get } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD, IVY, NORA, THEO } from '../../demo';

/**
 * The two titles written out come last, so they win over a catalogue entry with the same key.
 */
export const TITLES: GameScores['titles'] = {
  ...Object.fromEntries([...LEARN_GAMES, ...PLAY_GAMES].map(({ key, title }) => [key, title])),
  chesslearn: 'Learn chess',
  typing: 'Typing',
};

const SAMPLES: [daysAgo: number, personId: string, game: string, points: number][] = [
  [16, DAD.id, 'chess', 12],
  [12, NORA.id, 'typing', 18],
  [9, THEO.id, 'memory', 15],
  [8, NORA.id, 'hangman', 9],
  [1, NORA.id, 'math', 10],
  [1, THEO.id, 'c4', 6],
  [1, DAD.id, 'c4', 3],
  [0, THEO.id, 'math', 8],
  [0, IVY.id, 'counting', 7],
  [0, NORA.id, 'simon', 6],
];

export const pointsOf = perHousehold((household) =>
  (household.isDemo ? SAMPLES : []).map(([daysAgo, personId, game, points]) => {
    return { day: household.today(-daysAgo), personId, game, points };
  }),
);

export function addPoints(household: Household, personId: string, game: string, points: number): void {
  // A game that ends with zero points leaves no entry, so it can't bring an empty row into the
  // table.
  if (points > 0) pointsOf(household).push({ day: household.today(), personId, game, points });
}

/** The Monday of the week that holds the moment. */
export const mondayOf = (household: Household, moment?: number) =>
  household.local(moment).startOf('week').toFormat('yyyy-MM-dd');

export const scoreRoutes = [
  get('/v1/games/scores', ({ household }): GameScores => {
    const rows = new Map<string, ScoreRow>();
    for (const { day, personId, game, points } of pointsOf(household)) {
      const key = `${personId} ${game}`;
      const row = rows.get(key) ?? { person_id: personId, game, today: 0, week: 0, all: 0 };
      rows.set(key, row);
      row.all += points;
      // Year, month and day stand in that order with leading zeros, so comparing the text compares
      // the dates. A game from eight days ago falls outside the week on any weekday, because
      // Monday is at most six days back.
      if (day >= mondayOf(household)) row.week += points;
      if (day === household.today()) row.today += points;
    }
    const people = household.people.map(({ id, name, color }) => ({ id, name, color }));
    return { rows: [...rows.values()], people, titles: TITLES };
  }),
];

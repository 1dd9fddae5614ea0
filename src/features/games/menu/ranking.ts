import type { GameScores, Period, ScoreRow } from './records';

const MEDALS = ['🥇', '🥈', '🥉'];

export const placeMark = (index: number) => MEDALS[index] ?? `${index + 1}.`;

/** Everybody with points, the most first. An empty `game` counts all games. */
export function ranking({ rows, people }: GameScores, period: Period, game: string) {
  const counted = rows.filter((row) => !game || row.game === game);
  const totalOf = (id: string) =>
    counted.reduce((sum, row) => (row.person_id === id ? sum + row[period] : sum), 0);
  return people
    .map((person) => ({ person, total: totalOf(person.id) }))
    .filter(({ total }) => total !== 0)
    .sort((a, b) => b.total - a.total);
}

/** The best row of each game that has points, by the game's key. Among equals the first row stays. */
export function topRows(rows: ScoreRow[], period: Period): ScoreRow[] {
  const tops = new Map<string, ScoreRow>();
  for (const row of rows) {
    if (row[period] > (tops.get(row.game)?.[period] ?? 0)) tops.set(row.game, row);
  }
  return [...tops.values()].sort((a, b) => (a.game < b.game ? -1 : 1));
}

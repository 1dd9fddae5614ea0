export type Period = 'today' | 'week' | 'all';

/** One person's points in one game. */
export interface ScoreRow extends Record<Period, number> {
  person_id: string;
  game: string;
}

/** The answer of GET /v1/games/scores. */
export interface GameScores {
  rows: ScoreRow[];
  people: { id: string; name: string; color?: string | null }[];
  titles: Partial<Record<string, string>>;
}

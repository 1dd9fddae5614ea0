/** One person's typing in the week that starts on the Monday `week`. */
export interface TypingWeek {
  person_id: string;
  week: string;
  wpm: number;
  /** The week's fastest run. */
  best: number;
  runs: number;
  accuracy: number;
}

/** The answer of GET /v1/games/typing/history. */
export interface TypingHistory {
  weeks: TypingWeek[];
  /** The Monday of this week. */
  monday: string;
  /** Each person's best race, in words a minute. */
  best: Partial<Record<string, { race?: number }>>;
}

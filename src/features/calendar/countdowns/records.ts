/** What a countdown is saved with. The `id` is there only when one is changed. */
export interface CountdownSave {
  id?: string;
  name: string;
  emoji?: string | null;
  /** As it was entered: a yearly countdown's may lie in the past. */
  day: string;
  yearly: boolean;
}

export interface DayCountdown extends CountdownSave {
  id: string;
  /** The next day that it falls on. */
  next: string;
  /** The number of days from the answer's `today` to `next`. */
  days: number;
  canEdit: boolean;
}

/** The answer of GET /v1/countdowns, soonest first. */
export interface CountdownsAnswer {
  list: DayCountdown[];
  today: string;
}

export const DEFAULT_EMOJI = '🎁';
export const EMOJI = ['🎄', '🎃', '🦃', '🐰', '🎆', '💝', '🎂', '💍', '🏖️', '✈️', '🏫', '⚽', '🎁', '⭐'];

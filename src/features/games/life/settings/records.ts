import type { AgeBand, Difficulty } from '../records';

/** What grown-ups set for one player. */
export interface PlayerControls {
  /** Null follows the birthday. */
  bandOverride?: AgeBand | null;
  difficulty: Difficulty;
  /** Null is no limit. */
  minutesPerDay?: number | null;
  topicsOff: string[];
  /** Null is the family's own place. */
  location?: string | null;
  /** The game may pay into the real bank. */
  rewards: boolean;
}

export interface ControlsRow extends PlayerControls {
  id: string;
  name: string;
  color?: string | null;
  /** Minutes. */
  playedToday: number;
  autoBand: AgeBand;
}

export interface LifeControls {
  people: ControlsRow[];
  topics: { key: string; label: string }[];
  locations: { key: string; name: string }[];
  defaultLocation: string;
}

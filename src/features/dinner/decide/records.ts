import type { DinnerPlace } from '../places/records';
import type { RecipeSummary } from '../recipes/records';

export type PickKind = 'recipe' | 'place';

/** Eating at home, or out. */
export type Mode = 'in' | 'out';

export const KIND_OF = { in: 'recipe', out: 'place' } as const satisfies Record<Mode, PickKind>;

/** Something that the family picked to eat. */
export interface DinnerHistoryEntry {
  id: string;
  kind: PickKind;
  recipe_id?: string | null;
  place_id?: string | null;
  title: string;
  /** An ISO text or epoch milliseconds. */
  at: string | number;
}

/** All that there is to decide among. */
export interface Kitchen {
  recipes: RecipeSummary[];
  places: DinnerPlace[];
  /** Newest first. */
  history: DinnerHistoryEntry[];
}

export const SPIN_GAMES = [
  { key: 'wheel', label: 'Wheel' },
  { key: 'slot', label: 'Slot machine' },
  { key: 'memory', label: 'Memory match' },
  { key: 'versus', label: 'This or That' },
  { key: 'scratch', label: 'Scratch-off' },
  { key: 'box', label: 'Mystery box' },
] as const;

export type SpinGame = (typeof SPIN_GAMES)[number]['key'];

import type { Person } from '@/foundation/session/records';
import type { Reward } from '../account/records';

export const SLOTS = ['morning', 'afternoon', 'evening', 'any'] as const;
type Slot = (typeof SLOTS)[number];

export interface Chore {
  id: string;
  title: string;
  emoji?: string | null;
  tokens: number;
  /** Weekday mask: Monday 1 to Sunday 64. */
  days: number;
  slot: Slot;
  /** A race is assigned to nobody: the first one done gets the pay. */
  race: boolean;
  person_id?: string | null;
  steps: string[];
  /** The length of its timer; 0 for none. */
  minutes: number;
  today: boolean;
  late: boolean;
  /** Today's tick. Begins "local-" while the tick waits in the outbox. */
  done_id?: string | null;
  done_by?: string | null;
  done_paid?: number | null;
  done_late: boolean;
}

export interface ChoreTemplate extends Pick<Chore, 'id' | 'title' | 'emoji' | 'slot' | 'tokens'> {
  /** Who has been given it already. */
  given: string[];
}

export interface Earner extends Person {
  tokens: number;
}

export interface ChoreBoard {
  people: Earner[];
  chores: Chore[];
  templates: ChoreTemplate[];
  rewards: Reward[];
  lateHalf: boolean;
  /** The hour from which each slot is late. */
  lateFrom: Record<Exclude<Slot, 'any'>, number>;
}

type Optional<T, Keys extends keyof T> = Omit<T, Keys> & Partial<Pick<T, Keys>>;

/** The board as the server or the cache gives it, before `fill`. */
export interface BoardAnswer extends Optional<Omit<ChoreBoard, 'chores'>, 'templates'> {
  chores: Optional<Chore, 'steps' | 'minutes' | 'late' | 'done_late'>[];
}

/** A tick that waits in the outbox has only its id. */
export interface TickAnswer {
  doneId: string;
  earned?: number | null;
  late?: boolean | null;
}

/** The body of POST /v1/chores; with an id it changes that chore. */
export interface ChoreBody extends Pick<
  Chore,
  'title' | 'tokens' | 'days' | 'slot' | 'race' | 'steps' | 'minutes'
> {
  id?: string;
  emoji: string;
  personId: string | null;
}

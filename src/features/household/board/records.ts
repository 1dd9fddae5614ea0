import type { Person } from '@/foundation/session/records';

export const MAX_CARD_TITLE = 120;
export const MAX_CARD_NOTE = 500;

/** From left to right. */
export const COLS = ['todo', 'doing', 'done'] as const;

export type Col = (typeof COLS)[number];

export interface BoardCard {
  id: string;
  /** Whose board it is on. */
  person_id: string;
  title: string;
  note?: string | null;
  due?: string | null;
  col: Col;
  /** Its place in the column, smallest first. */
  sort: number;
}

export type BoardPerson = Pick<Person, 'id' | 'name' | 'color'>;

/** The answer of GET /v1/board. */
export interface BoardPage {
  people: BoardPerson[];
  cards: BoardCard[];
}

export interface CardChanges {
  title: string;
  note: string;
  due: string | null;
  /** From grown-ups only. */
  personId?: string;
}

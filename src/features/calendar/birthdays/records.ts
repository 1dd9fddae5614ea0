import type { ConnectedPerson } from '@/foundation/who';

export interface BirthDate {
  /** 1 to 12. */
  month: number;
  day: number;
  year?: number | null;
}

/** Somebody who isn't in the family. One who is new has no `id` yet. */
export interface AddedPerson extends BirthDate {
  id?: string;
  name: string;
}

export interface BirthdayEntry extends BirthDate, ConnectedPerson {
  /** For a member, `MEMBER_PREFIX` and the person's id. */
  key: string;
  /** One of this family, somebody that it added, or one of a connected family. */
  kind: 'member' | 'added' | 'friend';
  /** Only for somebody added. */
  id?: string;
  /** Only for a friend. */
  shareId?: string | null;
  /** The age on the next birthday; missing or 0 when it isn't shown. */
  turns?: number | null;
  /** Days until the next birthday; 0 is today. */
  days: number;
}

export interface FamilyMember {
  id: string;
  name: string;
}

/** The answer of GET /v1/birthdays, the next birthday first. */
export interface BirthdaysInfo {
  today: string;
  birthdays: BirthdayEntry[];
  canEdit: boolean;
  /** Those who have no birthday yet. */
  missing?: FamilyMember[] | null;
  /** How many days before each birthday the family is reminded. */
  remind: number[];
}

export interface BirthdayCard {
  message: string;
  from?: string;
}

export const MEMBER_PREFIX = 'm:';
export const REMIND_DAYS = [1, 2, 3, 7, 14, 30];
export const MOST_REMINDERS = 4;

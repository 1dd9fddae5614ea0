import type { Person } from '@/foundation/session/records';

/** A row of GET /v1/people, with what only the family screen reads. */
export interface FamilyPerson extends Person {
  shareName?: string | null;
  email?: string | null;
  /** A kid who signs in with their own email. */
  own_login?: boolean;
  /** A grown-up who can sign in. */
  has_login?: boolean;
  /** A grown-up who has an invite and has not joined yet. */
  invited?: boolean;
  phones?: number;
  pcs?: number;
}

export type PinRuleArea = 'money' | 'chores' | 'games' | 'all';

/** Where a kid on a kitchen screen must type the PIN. */
export type PinRuleSet = Record<PinRuleArea, boolean>;

export interface ShownInvite {
  name: string;
  code: string;
}

export const LONGEST_NAME = 40;

import type { SetKey } from './letters';

/** A finished character. */
export interface WritingTry {
  set: SetKey;
  ch: string;
  stars: number;
  slips: number;
  ms: number;
  personId?: string;
}

/** How one person has done with one character. */
export interface WritingStat {
  set: SetKey;
  ch: string;
  tries: number;
  best: number;
  last: number;
  lastAt: string;
}

import { createHash, randomBytes, randomInt } from 'node:crypto';

/** Without the letters and digits that look alike. */
const CODE_ALPHABET = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';

export const hashOf = (text: string): string => createHash('sha256').update(text).digest('hex');

/** Counts each kind by itself, so a list and a note can have the same id. */
function counter(start: number): (kind: string) => string {
  const made = new Map<string, number>();
  return (kind) => {
    const number = (made.get(kind) ?? start) + 1;
    made.set(kind, number);
    return String(number);
  };
}

/** The numbers up to here are left to the seeds, which come only when a table is first read. */
const MOST_SEEDED = 1000;

let count = counter(MOST_SEEDED);

export const newId = (kind: string): string => count(kind);

/**
 * Each new server begins with this, so that a test always gets the same ids. An older one that goes on would give some of
 * its ids twice.
 */
export function countAfresh(): void {
  count = counter(MOST_SEEDED);
}

/** The ids that `seed` makes are the same in every run, so a write that waited out a restart finds its thing. */
export function withSteadyIds<State>(seed: () => State): State {
  const outer = count;
  count = counter(0);
  try {
    return seed();
  } finally {
    count = outer;
  }
}

export const newSecret = (): string => randomBytes(24).toString('base64url');

/** A code for a person to type. */
export const newCode = (length: number): string =>
  Array.from({ length }, () => CODE_ALPHABET.charAt(randomInt(CODE_ALPHABET.length))).join('');

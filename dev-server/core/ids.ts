import { createHash, randomBytes, randomInt } from 'node:crypto';

/** Without the letters and digits that look alike. */
const CODE_ALPHABET = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';

export const hashOf = (text: string): string => createHash('sha256').update(text).digest('hex');

let seeding: { name: string; made: number } | undefined;

/** "list-3f9a61c2e07b". */
export function newId(kind: string): string {
  const digits = seeding ? hashOf(`${seeding.name} ${seeding.made++}`) : randomBytes(6).toString('hex');
  return `${kind}-${digits.slice(0, 12)}`;
}

/** The ids that `seed` makes are the same in every run, so a write that waited out a restart finds its thing. */
export function withSteadyIds<State>(name: string, seed: () => State): State {
  const outer = seeding;
  seeding = { name, made: 0 };
  try {
    return seed();
  } finally {
    seeding = outer;
  }
}

export const newSecret = (): string => randomBytes(24).toString('base64url');

/** A code for a person to type. */
export const newCode = (length: number): string =>
  Array.from({ length }, () => CODE_ALPHABET.charAt(randomInt(CODE_ALPHABET.length))).join('');

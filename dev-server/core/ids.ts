import { randomBytes, randomInt } from 'node:crypto';

/** Without the letters and digits that look alike. */
const CODE_ALPHABET = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';

/** "list-3f9a61c2e07b". */
export const newId = (kind: string): string => `${kind}-${randomBytes(6).toString('hex')}`;

export const newSecret = (): string => randomBytes(24).toString('base64url');

/** A code for a person to type. */
export const newCode = (length: number): string =>
  Array.from({ length }, () => CODE_ALPHABET.charAt(randomInt(CODE_ALPHABET.length))).join('');

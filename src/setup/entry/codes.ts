export const PAIR_CODE_LENGTH = 8;
export const INVITE_CODE_LENGTH = 12;

/** A code from a link or a field as the server wants it: capitals and digits only. */
export function cleanCode(value: unknown, length: number): string {
  if (typeof value !== 'string') return '';
  return value
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, '')
    .slice(0, length);
}

/** "ABCD 2345", to read out or copy by eye. */
export function groupedCode(code: string): string {
  return code.replace(/.{4}(?=.)/g, '$& ');
}

/** The id of a pairing request from an approve link, or null when the link holds something else. */
export function requestIdOf(value: unknown): string | null {
  return typeof value === 'string' && /^[\w-]{20,64}$/.test(value) ? value : null;
}

export const LONGEST_NAME = 60;

/** The name that a pairing link gives this device, or the empty text. Never ends in half an emoji. */
export function nameFromLink(value: unknown): string {
  if (typeof value !== 'string') return '';
  return value
    .trim()
    .slice(0, LONGEST_NAME)
    .replace(/[\uD800-\uDBFF]$/, '');
}

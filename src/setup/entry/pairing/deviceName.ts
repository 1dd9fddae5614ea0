export const NAME_LIMIT = 60;

/** A device's name as a pairing link carries it. The cut can leave half an emoji, which cannot be encoded. */
export function cutName(name: string): string {
  return name
    .trim()
    .slice(0, NAME_LIMIT)
    .replace(/\p{Surrogate}/gu, '');
}

import { HUE } from './colors';

export const PERSON_FALLBACKS = [HUE.sky, HUE.basil, HUE.plum, HUE.tomato, HUE.mustard, HUE.slate] as const;

const NOBODY = PERSON_FALLBACKS[5];

/** The person's own colour, else one that their id picks: the same on every screen and device. */
export function personColor(person?: { id: string; color?: string | null } | null): string {
  if (!person) return NOBODY;
  if (person.color) return person.color;
  let hash = 0;
  for (const letter of String(person.id)) hash = (hash * 31 + letter.charCodeAt(0)) >>> 0;
  return PERSON_FALLBACKS[hash % PERSON_FALLBACKS.length] ?? NOBODY;
}

export const PERSON_FALLBACKS = ['#3A7CA5', '#2E7D4F', '#7A3B69', '#E4572E', '#D99A1E', '#4F6D7A'] as const;

const NOBODY = PERSON_FALLBACKS[5];

/** The person's own colour, else one that their id picks: the same on every screen and device. */
export function personColor(person?: { id: string; color?: string | null } | null): string {
  if (!person) return NOBODY;
  if (person.color) return person.color;
  let hash = 0;
  for (let i = 0; i < person.id.length; i++) hash = (hash * 31 + person.id.charCodeAt(i)) >>> 0;
  return PERSON_FALLBACKS[hash % PERSON_FALLBACKS.length] ?? NOBODY;
}

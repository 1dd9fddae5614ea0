import type { LifeLook } from '../records';

export const LOOK_PARTS = {
  skin: ['#F8D9C0', '#EEC19E', '#D9A066', '#B9774A', '#8D5524', '#5C3A1E'],
  hair: ['short', 'curly', 'long', 'bun', 'spiky', 'pony', 'bald', 'braids'],
  hairColor: ['#2B1B0F', '#5A3825', '#A0522D', '#D9A24A', '#E8D08A', '#B0B0B0'],
  outfit: ['#E4572E', '#3A7CA5', '#2E7D4F', '#D99A1E', '#7A3B69', '#4F6D7A', '#D946EF', '#2B2118'],
  acc: ['', '🎩', '👓', '🎀', '👑', '🧢', '🌸'],
} as const;

export const LOOK0: LifeLook = { skin: 0, hair: 0, hairColor: 0, outfit: 0, acc: 0 };

/** An index outside its list gives the list's first entry. */
export function partOf(look: LifeLook, part: keyof LifeLook): string {
  return LOOK_PARTS[part][look[part]] ?? LOOK_PARTS[part][0];
}

export function nextLook(look: LifeLook, part: keyof LifeLook, step = 1): LifeLook {
  const { length } = LOOK_PARTS[part];
  return { ...look, [part]: (look[part] + step + length) % length };
}

import { HUE } from '@/foundation/ui/colors';
import type { LifeLook } from '../records';

export const LOOK_PARTS = {
  skin: ['#F8D9C0', '#EEC19E', '#D9A066', '#B9774A', '#8D5524', '#5C3A1E'],
  hair: ['short', 'curly', 'long', 'bun', 'spiky', 'pony', 'bald', 'braids'],
  hairColor: ['#2B1B0F', '#5A3825', '#A0522D', '#D9A24A', '#E8D08A', '#B0B0B0'],
  outfit: [HUE.tomato, HUE.sky, HUE.basil, HUE.mustard, HUE.plum, HUE.slate, HUE.fuchsia, HUE.ink],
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

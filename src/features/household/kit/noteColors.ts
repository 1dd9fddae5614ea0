import { PALE } from '@/foundation/ui/colors';

/** In the order of the swatches. Paper keeps its colour in the dark theme. */
export const NOTE_COLORS = {
  yellow: PALE.yellow,
  pink: PALE.pink,
  blue: PALE.blue,
  green: PALE.green,
  orange: '#FDDDBF',
} as const;

export function isNoteColor(key: unknown): key is keyof typeof NOTE_COLORS {
  return typeof key === 'string' && Object.hasOwn(NOTE_COLORS, key);
}

/** In the order of the swatches. Paper keeps its colour in the dark theme. */
export const NOTE_COLORS = {
  yellow: '#FFE7A3',
  pink: '#FBD3E0',
  blue: '#CFE6F7',
  green: '#D3EFD9',
  orange: '#FDDDBF',
} as const;

export function isNoteColor(key: unknown): key is keyof typeof NOTE_COLORS {
  return typeof key === 'string' && Object.hasOwn(NOTE_COLORS, key);
}

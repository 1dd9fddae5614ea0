import { HUE, PALE } from '@/foundation/ui/colors';

/** Paper is white in both themes, so what lies on it never takes its colour from the palette. */
export const PAPER = '#FFFFFF';

/** However little room there is, the paper keeps this height. */
export const LEAST_HEIGHT = 160;

/** An exported picture has no style sheet, so text on paper names its font. */
export const PAPER_FONT = 'Helvetica, Arial, sans-serif';

export const PEN_COLORS = [
  HUE.ink,
  HUE.tomato,
  HUE.gold,
  HUE.basil,
  HUE.sky,
  HUE.plum,
  HUE.fuchsia,
  PAPER,
] as const;

export const SIZES = [4, 10, 22] as const;

export const NOTE_COLORS = [PALE.yellow, PALE.pink, PALE.blue, PALE.green] as const;

export const CRAYONS = [
  HUE.tomato,
  HUE.apricot,
  '#FFE14D',
  '#5FAD56',
  HUE.basil,
  '#7CC6FE',
  HUE.sky,
  HUE.plum,
  '#F7A1C4',
  HUE.wood,
  HUE.ink,
  PAPER,
] as const;

export const CRAYON_SIZES = [14, 26, 44] as const;

/** The look of every drawn line. */
export const ROUND_LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

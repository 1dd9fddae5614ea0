/** Paper is white in both themes, so what lies on it never takes its colour from the palette. */
export const PAPER = '#FFFFFF';
export const PAPER_INK = '#2B2118';

/** An exported picture has no style sheet, so text on paper names its font. */
export const PAPER_FONT = 'Helvetica, Arial, sans-serif';

export const PEN_COLORS = [
  PAPER_INK,
  '#E4572E',
  '#F2B134',
  '#2E7D4F',
  '#3A7CA5',
  '#7A3B69',
  '#D946EF',
  PAPER,
] as const;

export const SIZES = [4, 10, 22] as const;

export const NOTE_COLORS = ['#FFE7A3', '#FBD3E0', '#CFE6F7', '#D3EFD9'] as const;

export const CRAYONS = [
  '#E4572E',
  '#F08A4B',
  '#FFE14D',
  '#5FAD56',
  '#2E7D4F',
  '#7CC6FE',
  '#3A7CA5',
  '#7A3B69',
  '#F7A1C4',
  '#8B5A2B',
  PAPER_INK,
  PAPER,
] as const;

export const CRAYON_SIZES = [14, 26, 44] as const;

/** The look of every drawn line. */
export const ROUND_LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

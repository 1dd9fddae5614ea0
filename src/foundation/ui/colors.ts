/** The accents of the palette. Both themes share them. */
export const ACCENTS = {
  tomato: '#E4572E',
  basil: '#2E7D4F',
  sky: '#3A7CA5',
  plum: '#7A3B69',
  mustard: '#D99A1E',
  slate: '#4F6D7A',
  danger: '#C0392B',
};

/** Colours that no theme changes: for tables, pictures, and whatever keeps its light ground in the dark. */
export const HUE = {
  ...ACCENTS,
  gold: '#F2B134',
  apricot: '#F08A4B',
  rust: '#C0431D',
  wood: '#8B5A2B',
  navy: '#1E5F8C',
  fuchsia: '#D946EF',
  ink: '#2B2118',
  muted: '#6E6258',
  cream: '#FFF8F0',
};

/** Pale grounds, such as the paper of a note or a card. What is written on them is `HUE.ink`. */
export const PALE = {
  yellow: '#FFE7A3',
  pink: '#FBD3E0',
  blue: '#CFE6F7',
  green: '#D3EFD9',
  butter: '#FFF3D6',
  mint: '#E3F2E8',
};

/** What stands in the dark theme for a faintly coloured ground. */
export const DEEP = {
  red: '#4A2A20',
  yellow: '#43391B',
  green: '#1F3A2A',
  grey: '#231D18',
};

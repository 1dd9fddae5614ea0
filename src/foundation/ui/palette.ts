export const LIGHT = {
  cream: '#FFF8F0',
  card: '#FFFFFF',
  ink: '#2B2118',
  muted: '#6E6258',
  line: '#EADFD3',
  tomato: '#E4572E',
  basil: '#2E7D4F',
  sky: '#3A7CA5',
  plum: '#7A3B69',
  mustard: '#D99A1E',
  slate: '#4F6D7A',
  danger: '#C0392B',
};

export type Palette = typeof LIGHT;

export const DARK: Palette = {
  ...LIGHT,
  cream: '#1E1915',
  card: '#2A231D',
  ink: '#F3E9DD',
  muted: '#B8AA9B',
  line: '#3D342C',
};

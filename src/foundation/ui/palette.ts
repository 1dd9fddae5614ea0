import { ACCENTS, HUE } from './colors';

/** `cream`, the ground of every page, also stands in app.json, and the light one in public/index.html and manifest.json. */
export const LIGHT = {
  ...ACCENTS,
  cream: HUE.cream,
  card: '#FFFFFF',
  ink: HUE.ink,
  muted: HUE.muted,
  line: '#EADFD3',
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

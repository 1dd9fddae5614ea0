import { Platform } from 'react-native';

/** The games' own ink, for what keeps its light ground in the dark theme too. */
export const DARK = '#2B2118';

/** A browser would write a drawing's text with serifs. */
export const SVG_FONT =
  Platform.OS === 'web' ? '-apple-system, "Segoe UI", Roboto, Arial, sans-serif' : undefined;

import { Platform } from 'react-native';

/** A browser would write a drawing's text with serifs. */
export const SVG_FONT =
  Platform.OS === 'web' ? '-apple-system, "Segoe UI", Roboto, Arial, sans-serif' : undefined;

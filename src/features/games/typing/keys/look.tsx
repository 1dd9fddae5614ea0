import { Platform } from 'react-native';

export const KEY_INK = '#1d140c';
export const NEXT_LETTER = '#FFE082';
export const MONOSPACE = Platform.OS === 'ios' ? 'Menlo' : 'monospace';

/** Keys and hands lie on this in both themes, because a black outline would not show on the dark page. */
export const PLATE = '#F1E8DB';

export const THIN_OUTLINE = { borderWidth: 1, borderColor: '#00000033' };
export const BLACK_OUTLINE = { borderWidth: 4, borderColor: KEY_INK };

import { Platform, useWindowDimensions, type TextStyle } from 'react-native';
import { c, darkNow } from '@/foundation/ui/theme';

const BOTH = { tomatoD: '#C0431D', mustard: '#F2B134', faint: '#9C9087' };
const LIGHT = { ...BOTH, tomatoSoft: '#FDEDE7', line2: '#F4ECE2', basilSoft: '#E3F2E8', warnSoft: '#FDF0D2' };
const DARK = { ...BOTH, tomatoSoft: '#4A2A20', line2: '#332A23', basilSoft: '#1F3A2A', warnSoft: '#45371A' };

/** The app's colours and dinner's own, as they are now. Call it while drawing, never at import. */
export const dinnerPalette = () => ({ ...c, ...(darkNow() ? DARK : LIGHT) });

export const HEAD_FONT = 'BricolageGrotesque-ExtraBold';

/** The face is extra bold by itself. Until it has loaded, a browser would fall back on a serif. */
export const HEAD = {
  fontFamily: Platform.OS === 'web' ? `${HEAD_FONT}, system-ui, sans-serif` : HEAD_FONT,
  fontWeight: 'normal',
} satisfies TextStyle;

/** A wide window shows two columns and centred sheets. */
export function useWide() {
  const { width, height } = useWindowDimensions();
  return { wide: width >= 1000 && width / height >= 4 / 3, width, height };
}

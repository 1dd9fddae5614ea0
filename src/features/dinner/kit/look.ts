import { Platform, useWindowDimensions, type TextStyle } from 'react-native';
import { DEEP, HUE, PALE } from '@/foundation/ui/colors';
import { c, darkNow } from '@/foundation/ui/theme';
import { WIDTH } from '@/foundation/ui/widths';

const BOTH = { tomatoD: HUE.rust, mustard: HUE.gold, faint: '#9C9087' };
const LIGHT = { ...BOTH, tomatoSoft: '#FDEDE7', line2: '#F4ECE2', basilSoft: PALE.mint, warnSoft: '#FDF0D2' };
const DARK = { ...BOTH, tomatoSoft: DEEP.red, line2: '#332A23', basilSoft: DEEP.green, warnSoft: '#45371A' };

/** The colour of an empty tick box and of an unlit star. On a dark card the line colour can't be seen. */
export const unlitColor = (): string => (darkNow() ? '#75685D' : c.line);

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
  return { wide: width >= WIDTH.extraWide && width / height >= 4 / 3, width, height };
}

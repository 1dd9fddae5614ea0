import { createContext, use } from 'react';
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { DARK, LIGHT, type Palette } from './palette';

const BIG_TEXT_SCALE = 1.15;

/** The colours in force. One record for the whole run: read it while drawing, never at import. */
export const c: Readonly<Palette> = { ...LIGHT };

const theme = { dark: false, bigText: false, version: 0 };

export const darkNow = (): boolean => theme.dark;
export const textScale = (): number => (theme.bigText ? BIG_TEXT_SCALE : 1);

export function applyTheme(dark: boolean, bigText = theme.bigText): void {
  Object.assign(theme, { dark, bigText, version: theme.version + 1 });
  Object.assign(c, dark ? DARK : LIGHT);
}

/** Holds a key that changes with the theme and the language. */
export const ThemeContext = createContext('');

/**
 * Redraws the caller, and so all it draws, when the theme changes. The palette changes in place and nothing
 * remounts, so every route's top component and every `memo` view calls this.
 */
export function useTheme(): void {
  use(ThemeContext);
}

type Styles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/** A style sheet that follows the theme: it is built again at its first use after each change. */
export function themed<T extends Styles>(factory: () => T): T {
  let built: { version: number; sheet: T } | undefined;
  const sheet = (): T => {
    if (built?.version !== theme.version) {
      built = { version: theme.version, sheet: StyleSheet.create(scaled(factory())) };
    }
    return built.sheet;
  };
  return new Proxy({} as T, {
    get: (_, name) => Reflect.get(sheet(), name),
    has: (_, name) => name in sheet(),
    ownKeys: () => Reflect.ownKeys(sheet()),
    getOwnPropertyDescriptor: (_, name) => {
      const found = Reflect.getOwnPropertyDescriptor(sheet(), name);
      return found && { ...found, configurable: true };
    },
  });
}

/** A text size under the household's big-text switch, for sizes that are worked out while drawing. */
export function scaledSize(size: number): number {
  // In whole hundredths, since 15 × 1.15 falls just short of 17.25 in floating point.
  return theme.bigText ? Math.round((size * Math.round(BIG_TEXT_SCALE * 100)) / 10) / 10 : size;
}

function scaled<T extends Styles>(styles: T): T {
  if (!theme.bigText) return styles;
  const entries = Object.entries(styles).map(([name, style]) => {
    const copy: TextStyle = { ...style };
    if (typeof copy.fontSize === 'number') copy.fontSize = scaledSize(copy.fontSize);
    if (typeof copy.lineHeight === 'number') copy.lineHeight = scaledSize(copy.lineHeight);
    return [name, copy];
  });
  return Object.fromEntries(entries) as T;
}

/**
 * An accent as a colour for text. The accents are the same in both themes, and the deep ones are too dim to
 * read on the dark ground, so there they are mixed with white.
 */
export function legible(accent: string): string {
  if (!theme.dark || !/^#[\da-f]{6}$/i.test(accent)) return accent;
  const lighter = (pair: string) => Math.round(parseInt(pair, 16) * 0.6 + 255 * 0.4).toString(16);
  return accent.replace(/[\da-f]{2}/gi, lighter);
}

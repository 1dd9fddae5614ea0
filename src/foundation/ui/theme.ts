import { createContext, use } from 'react';
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { sum } from '@/foundation/sum';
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

/** How much of what the eye sees comes from red, green and blue. */
const WEIGHTS = [0.2126, 0.7152, 0.0722];
const GAMMA = 2.2;
/** The most light that a text on white may give off, for a contrast of 4.5. */
const TEXT_LIGHT = 0.18;

/**
 * An accent as a colour for text. The accents are the same in both themes: the deep ones are too dim to read on the
 * dark ground, so there they are mixed with white, and the bright ones are darkened on the light ground.
 */
export function legible(accent: string): string {
  if (!/^#[\da-f]{6}$/i.test(accent)) return accent;
  const channels = [1, 3, 5].map((at) => parseInt(accent.slice(at, at + 2), 16));
  const light = sum(channels.map((channel, i) => (WEIGHTS[i] ?? 0) * (channel / 255) ** GAMMA));
  const share = theme.dark ? 0.6 : Math.min(1, (TEXT_LIGHT / light) ** (1 / GAMMA));
  const white = theme.dark ? 0.4 * 255 : 0;
  const mixed = channels.map((channel) => Math.round(channel * share + white));
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}

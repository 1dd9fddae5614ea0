import { Platform } from 'react-native';
import type { Drawable } from './drawable.types';

const ANDROID_10 = 29;

/** Android 10 brought the coloured circles and squares. Older frames have these, which look most like them. */
const ALIKE = new Map([
  ['🟡', '🌕'],
  ['🟠', '🔶'],
  ['🟨', '💛'],
  ['🟩', '💚'],
  ['🟦', '🔷'],
  ['🟪', '💜'],
  ['🟫', '🍫'],
]);

export const drawable: Drawable = (text) =>
  Platform.OS === 'android' && Platform.Version < ANDROID_10
    ? text.replace(/[\u{1F7E0}-\u{1F7EB}]/gu, (sign) => ALIKE.get(sign) ?? sign)
    : text;

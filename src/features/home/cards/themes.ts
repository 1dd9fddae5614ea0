import { PALE } from '@/foundation/ui/colors';
import type { CardFace } from './records';

export const THEMES = [
  { key: 'love', emoji: '💕', bg: PALE.pink, name: 'Love' },
  { key: 'birthday', emoji: '🎂', bg: PALE.yellow, name: 'Birthday' },
  { key: 'thanks', emoji: '🙏', bg: PALE.green, name: 'Thank you' },
  { key: 'proud', emoji: '🌟', bg: PALE.blue, name: 'Proud of you' },
  { key: 'sorry', emoji: '🤗', bg: '#FDDDBF', name: 'Sorry' },
  { key: 'hello', emoji: '👋', bg: PALE.butter, name: 'Hello' },
] as const;

export const themeOf = (card: CardFace) => THEMES.find(({ key }) => key === card.theme) ?? THEMES[0];

export const pictureOf = (card: CardFace) => card.emoji || themeOf(card).emoji;

import type { CardDraft } from './records';

export const THEMES = [
  { key: 'love', emoji: '💕', bg: '#FBD3E0', name: 'Love' },
  { key: 'birthday', emoji: '🎂', bg: '#FFE7A3', name: 'Birthday' },
  { key: 'thanks', emoji: '🙏', bg: '#D3EFD9', name: 'Thank you' },
  { key: 'proud', emoji: '🌟', bg: '#CFE6F7', name: 'Proud of you' },
  { key: 'sorry', emoji: '🤗', bg: '#FDDDBF', name: 'Sorry' },
  { key: 'hello', emoji: '👋', bg: '#FFF3D6', name: 'Hello' },
] as const;

/** Cards are pale in both of the app's themes. */
export const CARD_INK = '#2B2118';

export const themeOf = (card: CardDraft) => THEMES.find(({ key }) => key === card.theme) ?? THEMES[0];

export const pictureOf = (card: CardDraft) => card.emoji || themeOf(card).emoji;

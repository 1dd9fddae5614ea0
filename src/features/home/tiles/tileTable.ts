import { READY, type FeatureKey } from '@/foundation/session/features';
import type { Palette } from '@/foundation/ui/palette';

/** Tiles that stand for no feature switch. */
const OWN_ROUTES = {
  timers: '/timers',
  cards: '/cards',
  ideas: '/ideas',
  broadcast: '/broadcast',
  family: '/family',
  admin: '/admin',
};

export type TileKey = FeatureKey | keyof typeof OWN_ROUTES;

const ROUTES: Partial<Record<TileKey, string>> = { ...READY, ...OWN_ROUTES };

export interface TileRow {
  key: TileKey;
  /** For those who can't read yet. */
  icon: string;
  label: string;
  sub: string;
  color: keyof Palette;
  /** None while the feature has no screen. */
  route?: string;
}

const row = (key: TileKey, icon: string, label: string, sub: string, color: keyof Palette): TileRow => ({
  key,
  icon,
  label,
  sub,
  color,
  route: ROUTES[key],
});

/** In the order that a family sees before it has used any. */
export const TILES: readonly TileRow[] = [
  row('dinner', '🍝', 'Dinner', 'Spin the wheel', 'tomato'),
  row('chores', '🧹', 'Chores', 'Jobs and rewards', 'basil'),
  row('games', '🎲', 'Games', 'Play and learn', 'sky'),
  row('books', '📚', 'Books', 'Stories to read', 'mustard'),
  row('draw', '🎨', 'Draw', 'Doodles and colouring', 'plum'),
  row('lists', '🛒', 'Lists', 'To-do and shopping', 'mustard'),
  row('timers', '⏱️', 'Timers', 'Kitchen timers', 'tomato'),
  row('photos', '🖼️', 'Photos', 'Family pictures', 'slate'),
  row('calendar', '📅', 'Calendar', 'This week', 'basil'),
  row('notes', '📝', 'Notes', 'Family notebook', 'sky'),
  row('smart_home', '🛋️', 'Smart home', 'Lights and more', 'slate'),
  row('cameras', '📹', 'Cameras', 'Around the house', 'sky'),
  row('music', '📻', 'Music', 'Kids radio and more', 'plum'),
  row('bank', '🐷', 'Bank', 'Save, spend, invest', 'plum'),
  row('home_care', '🏠', 'Home care', 'Jobs around the house', 'slate'),
  row('garden', '🌻', 'Garden', 'What to plant', 'basil'),
  row('school', '🎒', 'School', 'Menus and days off', 'sky'),
  row('beat_the_clock', '🏁', 'Beat the Clock', 'Timed challenges', 'tomato'),
  row('routines', '🛏️', 'Routines', 'Race to Bed, Race to Breakfast', 'plum'),
  row('cards', '💌', 'Cards', 'Send a card to the kitchen', 'plum'),
  row('ideas', '💡', 'Ideas', 'Wishes for Hobri', 'mustard'),
  row('todo_board', '📋', 'To-do board', 'To do, doing, done', 'sky'),
  row('storage', '📦', 'Storage room', 'What we keep where', 'mustard'),
  row('pdfs', '📄', 'PDFs', 'Manuals and papers', 'slate'),
  row('assistant', '💬', 'Ask Hobri', 'Ask the family assistant', 'sky'),
  row('broadcast', '📣', 'Broadcast', 'Message the family', 'mustard'),
  row('family', '👪', 'Family', 'People and devices', 'slate'),
  row('admin', '⚙️', 'Admin', 'Settings, display, log', 'slate'),
];

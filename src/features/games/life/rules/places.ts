import { HUE } from '@/foundation/ui/colors';
import { contentWidth, WIDE_PAGE } from '@/foundation/ui/pageWidth';
import { WIDTH } from '@/foundation/ui/widths';

export const PLACES = [
  {
    key: 'career',
    emoji: '🏫',
    title: 'Career Street',
    say: 'Career Street. See what people do at work.',
    color: HUE.sky,
  },
  { key: 'home', emoji: '🏠', title: 'Home', say: 'Home. Go to work and pay the bills.', color: HUE.rust },
  { key: 'bank', emoji: '🏦', title: 'Bank', say: 'The bank. Fill your piggy jar.', color: HUE.basil },
  { key: 'store', emoji: '🛒', title: 'Store', say: 'The store. Needs and wants.', color: HUE.mustard },
  {
    key: 'goal',
    emoji: '🎯',
    title: 'Goal poster',
    say: 'Your goal poster. Save for something you want.',
    color: HUE.plum,
  },
  {
    key: 'cards',
    emoji: '🔧',
    title: 'Life cards',
    say: 'Life cards. Surprises happen. Savings help.',
    color: HUE.slate,
  },
  {
    key: 'think',
    emoji: '🤔',
    title: 'What would you do?',
    say: 'What would you do? Choose, and see what might happen.',
    color: HUE.navy,
  },
  {
    key: 'me',
    emoji: '😊',
    title: 'Me',
    say: 'You! Change how you look, and see your badges.',
    color: HUE.fuchsia,
  },
  {
    key: 'family',
    emoji: '👪',
    title: 'Family game',
    say: 'The family game. Everyone plays together.',
    color: HUE.ink,
  },
] as const;

export type Place = (typeof PLACES)[number];

/** What the one-player screen shows. The family game is a screen of its own. */
export type LifeView = Exclude<Place['key'], 'family'> | 'map';

/** These stay closed until the server has its career facts and prices. */
export const NEED_FACTS: readonly Place['key'][] = ['career', 'home', 'store', 'goal'];

export function placeCardWidth(windowWidth: number): number {
  const columns = windowWidth < WIDTH.pastPhone ? 2 : windowWidth < WIDTH.wide ? 3 : 5;
  return Math.floor((contentWidth(windowWidth, WIDE_PAGE) - 12 * (columns - 1)) / columns);
}

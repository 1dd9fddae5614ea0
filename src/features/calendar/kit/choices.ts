import { HUE } from '@/foundation/ui/colors';

const OFFERED = [HUE.sky, HUE.tomato, HUE.basil, HUE.plum, HUE.mustard, HUE.fuchsia, HUE.slate];

/** The colours offered for an outside calendar, in the small letters that the server stores. */
export const COLORS = OFFERED.map((color) => color.toLowerCase());

// prettier-ignore
export const EVENT_EMOJI = [
  '🎂', '🎉', '🏫', '⚽', '🏀', '⚾', '🏈', '🎾', '🏊', '🚴', '🎹', '🎸', '🎨', '📚',
  '🦷', '💉', '🏥', '🚗', '✈️', '🏖️', '🎄', '🎃', '🍕', '🍽️', '🛒', '💼', '🏠', '🧹',
  '🐶', '🐱', '🎬', '🎤', '⛪', '💇', '🎁', '❤️', '⭐', '📅', '⏰', '🎮', '🧸', '👶',
];

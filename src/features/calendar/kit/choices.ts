/** The colours offered for an outside calendar. */
export const COLORS = ['#3a7ca5', '#e4572e', '#2e7d4f', '#7a3b69', '#d99a1e', '#d946ef', '#4f6d7a'];

// prettier-ignore
export const EVENT_EMOJI = [
  '🎂', '🎉', '🏫', '⚽', '🏀', '⚾', '🏈', '🎾', '🏊', '🚴', '🎹', '🎸', '🎨', '📚',
  '🦷', '💉', '🏥', '🚗', '✈️', '🏖️', '🎄', '🎃', '🍕', '🍽️', '🛒', '💼', '🏠', '🧹',
  '🐶', '🐱', '🎬', '🎤', '⛪', '💇', '🎁', '❤️', '⭐', '📅', '⏰', '🎮', '🧸', '👶',
];

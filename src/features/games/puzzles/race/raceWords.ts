import type { PlayReward } from '@/kits/games/play/records';
import { COUNTS_LATER } from '@/kits/games/play/rewardLine';

export const MEALS = ['Breakfast', 'Lunch', 'Dinner', 'Snack'] as const;
export type Meal = (typeof MEALS)[number];

export const RACE_HELP = [
  'Everyone sits down with their food, then a grown-up taps Start.',
  'Eat your whole plate. Small bites and chew well: no choking, no spilling!',
  'When your plate is empty, tap “I’m done!” and show a grown-up.',
  'First one done wins (and a grown-up can give a token ⭐).',
  'If there’s a time limit, the clock at the bottom counts down. Finish before it runs out!',
];

const MEDALS = ['🥇', '🥈', '🥉'];

/** The winner's place is 0. */
export const medalOf = (place: number) => MEDALS[place] ?? '🏅';

export function mealAt(hour: number): Meal {
  if (hour < 11) return 'Breakfast';
  if (hour < 15) return 'Lunch';
  return hour < 17 ? 'Snack' : 'Dinner';
}

export function starNote(reward: PlayReward, name: string, promised: boolean): string {
  if (reward.later) return COUNTS_LATER;
  if (reward.tooFast) return 'That was under 3 minutes, so no points this time.';
  if (reward.star) return `+1 ⭐ token for ${name}`;
  return promised ? `A grown-up can give ${name} the ⭐ (on a grown-up’s turn).` : '';
}

export function closingWords(winner: string | undefined, meal: Meal, allFinished: boolean): string {
  if (winner === undefined) return 'Nobody finished in time. Try again next time!';
  return `${winner} wins the ${meal.toLowerCase()} race!${allFinished ? ' Great job everyone!' : ''}`;
}

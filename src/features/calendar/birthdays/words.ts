import type { BirthdayEntry } from './records';

export const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

function howSoon(days: number): string {
  if (days === 0) return 'today! 🎉';
  return days === 1 ? 'tomorrow' : `in ${days} days`;
}

/** "Mar 7 · turns 9 · in 12 days". */
export function birthdayLine({ month, day, turns, days }: BirthdayEntry): string {
  return [`${MONTHS[month - 1]} ${day}`, turns && `turns ${turns}`, howSoon(days)]
    .filter(Boolean)
    .join(' · ');
}

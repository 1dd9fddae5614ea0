import { unbroken } from '@/foundation/words';
import type { BirthdayEntry } from './records';

export const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

function howSoon(days: number): string {
  if (days === 0) return 'today! 🎉';
  return days === 1 ? 'tomorrow' : `in ${days} days`;
}

/** "Mar 7 · turns 9 · in 12 days", which breaks into lines only after its dots. */
export function birthdayLine({ month, day, turns, days }: BirthdayEntry): string {
  const parts = [`${MONTHS[month - 1]} ${day}`, ...(turns ? [`turns ${turns}`] : []), howSoon(days)];
  return parts.map(unbroken).join('\u00a0· ');
}

import { dayAhead } from '@/foundation/clock/days';
import type { PantryItem } from './records';

const WEEK_DAYS = 7;
const URGENT_DAYS = 2;

export function useBy({ days_left: days, expires }: PantryItem): string {
  if (days == null || !expires) return '';
  if (days < 0) return days === -1 ? 'Expired yesterday' : `Expired ${-days} days ago`;
  if (days === 0) return 'Use today';
  if (days === 1) return 'Use by tomorrow';
  if (days <= WEEK_DAYS) return `Use within ${days} days`;
  return `Use by ${dayAhead(expires, days)}`;
}

/** Undefined while the item is not near its date. */
export function warningColor({ days_left: days }: PantryItem): string | undefined {
  if (days == null || days > WEEK_DAYS) return undefined;
  if (days < 0) return '#B91C1C';
  return days <= URGENT_DAYS ? '#C2410C' : '#B7791F';
}

import { now } from '@/foundation/clock/clock';
import { MINUTE_MS } from '@/foundation/clock/units';

const HOUR = 60;
const DAY = 24 * HOUR;

/** How long ago a moment (epoch milliseconds or an ISO text) was, in a few words. */
export function ago(moment?: number | string | null, at = now()): string {
  if (!moment) return 'never';
  const minutes = Math.round((at - new Date(moment).getTime()) / MINUTE_MS);
  if (minutes < 2) return 'just now';
  if (minutes < 2 * HOUR) return `${minutes} min ago`;
  if (minutes < 2 * DAY) return `${Math.round(minutes / HOUR)} h ago`;
  return `${Math.round(minutes / DAY)} days ago`;
}

import { twoDigits } from '@/foundation/clock/familyTime';

/** "m:ss" or "h:mm:ss". Rounded up unless asked, so that a countdown shows 0:00 only when it is over. */
export function fmt(ms: number, roundDown = false): string {
  const seconds = Math.max(0, roundDown ? Math.floor(ms / 1000) : Math.ceil(ms / 1000));
  const h = Math.floor(seconds / 3600);
  const m = Math.floor((seconds % 3600) / 60);
  return `${h > 0 ? `${h}:${twoDigits(m)}` : m}:${twoDigits(seconds % 60)}`;
}

import { MINUTE_MS } from '@/foundation/clock/units';
import { plural } from '@/foundation/words';

const UNITS = [
  { name: 'week', minutes: 10_080 },
  { name: 'day', minutes: 1440 },
  { name: 'hour', minutes: 60 },
];

/** "59 minutes", "2 hours": the largest unit of which there are at least two. */
export function howFar(ms: number): string {
  const minutes = Math.round(Math.abs(ms) / MINUTE_MS);
  const unit = UNITS.find((one) => minutes >= 2 * one.minutes) ?? { name: 'minute', minutes: 1 };
  return plural(Math.round(minutes / unit.minutes), unit.name);
}

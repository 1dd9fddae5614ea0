import { clamp } from '@/foundation/clamp';

export const PRESET_MINUTES = [1, 3, 5, 10, 15, 20, 30, 45, 60];

const FINE_UP_TO = 20;
export const MOST_MINUTES = 180;

/** One step up (1) or down (−1): by ones up to twenty minutes, by fives above. */
export function stepMinutes(minutes: number, by: number): number {
  const step = minutes + by > FINE_UP_TO ? 5 : 1;
  return clamp(minutes + by * step, 1, MOST_MINUTES);
}

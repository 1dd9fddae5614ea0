import { easeTime } from './easing';
import type { Rnd, SpinChoice } from './records';

const FEWEST_TURNS = 6;
const EXTRA_TURNS = 3;
/** The middle part of a slice that the pointer may rest in, so that it never stops on an edge. */
const LANDING_ZONE = 0.7;

/** The winner's place. The last pick is avoided when that still leaves a real choice. */
export function drawSlice(items: SpinChoice[], avoidId: string | undefined, rnd: Rnd): number {
  const count = items.length;
  const drawn = rnd(count);
  return count > 2 && items[drawn]?.id === avoidId ? (drawn + 1 + rnd(count - 1)) % count : drawn;
}

interface Landing {
  /** The wheel's current rotation, in degrees. Each spin lowers it. */
  from: number;
  slice: number;
  count: number;
  /** Where in the slice, from −0.5 to 0.5. */
  jitter: number;
}

/** The rotation at which the pointer rests on the slice, some full turns on. */
export function landingRotation({ from, slice, count, jitter }: Landing, rnd: Rnd): number {
  const span = 360 / count;
  const landing = -(slice + 0.5) * span + jitter * span * LANDING_ZONE;
  const toNearestStop = (((from - landing) % 360) + 360) % 360;
  return from - toNearestStop - 360 * (FEWEST_TURNS + rnd(EXTRA_TURNS));
}

/** The seconds after the start at which an edge between two slices passes the pointer. */
export function clickTimes(from: number, to: number, count: number, seconds: number): number[] {
  const span = 360 / count;
  const times: number[] = [];
  for (let edge = Math.floor(-from / span) + 1; edge <= Math.floor(-to / span); edge++)
    times.push(easeTime((edge * span + from) / (from - to)) * seconds);
  return times;
}

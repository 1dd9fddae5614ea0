import { now } from '@/foundation/clock/clock';
import type { TimerRecord } from './records';

/** Milliseconds left. A stopwatch always has 1, since it never runs out. */
export function left(timer: TimerRecord, at = now()): number {
  return timer.kind === 'watch' ? 1 : (timer.paused ?? Math.max(0, timer.end - at));
}

/** A stopwatch's milliseconds so far. */
export function elapsed(timer: TimerRecord, at = now()): number {
  return timer.paused ?? at - timer.end;
}

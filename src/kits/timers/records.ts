export type TimerKind = 'timer' | 'watch' | 'focus' | 'alarm';

/** One entry of the timers engine. Moments are on the trusted clock. Only the engine changes it. */
export interface TimerRecord {
  id: string;
  name: string;
  kind: TimerKind;
  /** Milliseconds of the whole countdown, or of a focus timer's segment; 0 for stopwatches and alarms. */
  total: number;
  /** When a countdown reaches zero, a stopwatch began or an alarm was raised. Stale while paused. */
  end: number;
  /** While paused: the milliseconds left, or a stopwatch's milliseconds so far. */
  paused: number | null;
  ringing?: boolean;
  /** When it was soft-stopped: it counts on in silence, so that the stop can be undone. */
  stopped?: number;
  /** A key of `VOLUMES`. */
  volume?: number;
  snoozeMin?: number;
  /** A key of `ALARM_SOUNDS`. */
  sound?: string;
  /** A focus timer's index in `FOCUS`. */
  focus?: number;
  about?: string;
  /** The caller's own key for finding the entry again. */
  tag?: string;
}

/** A removed entry and the index it had. */
export interface TimerUndo {
  t: TimerRecord;
  i: number;
}

export interface TimerOptions {
  /** Started on a shared screen, where only `MAX_SHARED` may run. */
  shared?: boolean;
  /** Passes that limit. */
  force?: boolean;
  about?: string;
  tag?: string;
}

import { useEffect, useState } from 'react';

const TICK_MS = 1000;

/** The device's time, refreshed every second while `on`. */
export function useTicker(on: boolean): number {
  const [time, setTime] = useState(Date.now);
  useEffect(() => {
    if (!on) return;
    const tick = () => setTime(Date.now());
    // Tick at once, or the first second would show the time at which the view was mounted.
    tick();
    const interval = setInterval(tick, TICK_MS);
    return () => clearInterval(interval);
  }, [on]);
  return time;
}

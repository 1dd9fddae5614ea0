import type { Unsubscribe } from '@/foundation/signal';
import { now } from './clock';
import { familyToday } from './familyTime';
import { MINUTE_MS } from './units';

/** The server's clock may be a little behind, and would still answer with yesterday. */
const LATE_MS = 5000;

const today = () => familyToday(now() - LATE_MS);

/** Calls the listener when the family's day has changed, within a minute. */
export function onNewDay(listener: () => void): Unsubscribe {
  let day = today();
  const watch = setInterval(() => {
    if (day === today()) return;
    day = today();
    listener();
  }, MINUTE_MS);
  return () => clearInterval(watch);
}

import { startClock } from '@/foundation/clock/clock';
import type { DayRule } from '@/foundation/offline/dayRule';
import type { OfflineRule } from '@/foundation/offline/rule';
import { client } from '@/foundation/server/appClient';

let booted = false;

/** Starts the clock, opens the offline store and connects it to the server. Later calls do nothing. */
export function boot(rules: readonly OfflineRule[], dayRules: readonly DayRule[]): void {
  if (booted) return;
  booted = true;
  startClock();
  client.connect(rules, dayRules);
}

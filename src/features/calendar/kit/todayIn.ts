import { familyNow } from '@/foundation/clock/familyNow';
import type { Zone } from '@/foundation/clock/familyTime';

/** Today by the trusted clock. Without a zone, or with one that is refused, the device's day. */
export function todayIn(zone?: Zone): string {
  return familyNow(zone).day;
}

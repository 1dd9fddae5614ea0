import { fmtDayAndTime } from '@/foundation/clock/familyTime';
import { dotted } from '@/foundation/words';
import type { SchoolCalendarInfo } from './records';

/** What has been brought in from the school, in one line. */
export function schoolLine({ counts, updated }: Pick<SchoolCalendarInfo, 'counts' | 'updated'>): string {
  const menus = Object.entries(counts?.menuDays ?? {}).map(([menu, days]) => `${menu} (${days} days)`);
  const when = updated && (fmtDayAndTime(updated) || updated);
  return dotted(
    `${counts?.events ?? 0} school days and events`,
    counts?.schools?.join(', '),
    `menus: ${menus.join(', ') || 'none'}`,
    when && `updated ${when}`,
  );
}

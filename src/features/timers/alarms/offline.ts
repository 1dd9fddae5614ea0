import { HOUR_MS } from '@/foundation/clock/units';
import { byId, patchOf, type OfflineRule } from '@/foundation/offline/rule';
import type { AlarmList } from './records';

export const ALARM_RULES: OfflineRule[] = [
  {
    re: /^\/v1\/alarms\/([^/]+)\/rang$/,
    label: 'Alarm rung',
    // An alarm that rings once is switched off when it has rung.
    patch: patchOf<AlarmList>('/v1/alarms', ({ alarms }, { id }) => {
      const alarm = byId(alarms, id);
      if (alarm?.days === 0) alarm.enabled = false;
    }),
    // By the evening, the family may have set the alarm again for the next morning.
    staleAfterMs: 12 * HOUR_MS,
  },
];

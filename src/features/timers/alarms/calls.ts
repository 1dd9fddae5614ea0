import { MINUTE_MS } from '@/foundation/clock/units';
import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { overNewest } from '@/foundation/ui/edit/newest';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { savedBody } from './draft';
import type { AlarmBody, AlarmList } from './records';

export const useAlarmList = () => useSwr<AlarmList>('/v1/alarms', { pollMs: MINUTE_MS });
export const loadAlarms = () => api<AlarmList>('/v1/alarms');

export const addAlarm = (alarm: AlarmBody) => post('/v1/alarms', alarm);
/** Leaves alone what another phone has changed since `before` was loaded. */
export async function changeAlarm(id: string, before: AlarmBody, after: AlarmBody) {
  async function find() {
    const found = (await loadAlarms()).alarms.find((alarm) => alarm.id === id);
    return found && savedBody(found);
  }
  const alarm = await overNewest(before, after, find);
  // Ringing switches off an alarm that rings once. Whoever was moving it meanwhile wants it to ring again.
  const moved = after.at !== before.at || after.days !== before.days;
  const enabled = alarm.enabled || (moved && before.days === 0 && after.enabled);
  await api(path`/v1/alarms/${id}`, { method: 'PUT', json: { ...alarm, enabled } });
}
export const deleteAlarm = (id: string) => api(path`/v1/alarms/${id}`, { method: 'DELETE' });
export const reportRang = (id: string) => post(path`/v1/alarms/${id}/rang`, {});

import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { AlarmBody, AlarmList } from './records';

export const useAlarmList = () => useSwr<AlarmList>('/v1/alarms');
export const loadAlarms = () => api<AlarmList>('/v1/alarms');

export const addAlarm = (alarm: AlarmBody) => post('/v1/alarms', alarm);
export const changeAlarm = (id: string, alarm: AlarmBody) =>
  api(path`/v1/alarms/${id}`, { method: 'PUT', json: alarm });
export const deleteAlarm = (id: string) => api(path`/v1/alarms/${id}`, { method: 'DELETE' });
export const reportRang = (id: string) => post(path`/v1/alarms/${id}/rang`, {});

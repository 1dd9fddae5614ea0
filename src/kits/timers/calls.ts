import { api } from '@/foundation/server/api';
import type { NightMode } from '@/foundation/session/records';

/** The night hours, saved whole: queue their changes with `useSaveQueue`. */
export const loadNight = async () => (await api<{ night?: NightMode }>('/v1/alarms')).night;
export const saveNight = (night: NightMode) => api('/v1/alarms/night', { method: 'PUT', json: night });

import { api } from '@/foundation/server/api';
import type { NightMode } from '@/foundation/session/records';

export const saveNight = (night: NightMode) => api('/v1/alarms/night', { method: 'PUT', json: night });

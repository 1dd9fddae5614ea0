import { api, post } from '@/foundation/server/api';
import type { AdminSettings, WritableSettings } from './records';

const SETTINGS = '/v1/admin/settings';

export const loadSettings = () => api<AdminSettings>(SETTINGS);

export const saveSettings = (patch: Partial<WritableSettings>) => post(SETTINGS, patch);

/** Switching it off ends any help at once. */
export const switchSupport = (on: boolean) => post('/v1/admin/support', { on });

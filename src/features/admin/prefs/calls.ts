import { api, post } from '@/foundation/server/api';
import type { FamilyPrefs, WritablePrefs } from './records';

export const loadPrefs = () => api<FamilyPrefs>('/v1/prefs');

export const savePrefs = (patch: Partial<WritablePrefs>) => post('/v1/prefs', patch);

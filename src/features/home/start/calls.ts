import { api, post } from '@/foundation/server/api';
import { PEOPLE_PATH } from '@/foundation/session/people';
import type { StartRecord } from './records';

export const loadStart = () => api<StartRecord>('/v1/start', { timeoutMs: 8000 });
export const hideStart = () => post('/v1/start/hide', { hidden: true });
export const sayNoKids = () => post('/v1/start/no-kids', { on: true });
export const addKidNamed = (name: string) => post(PEOPLE_PATH, { name });

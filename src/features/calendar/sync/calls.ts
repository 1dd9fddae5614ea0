import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { CalendarChoice, ICloudLogin, SyncNowAnswer, SyncOverview } from './records';

export const useSyncOverview = () => useSwr<SyncOverview>('/v1/calendar/sync');

export const connectICloud = (login: ICloudLogin) => post('/v1/calendar/sync/icloud', login);

export const startGoogle = () => post<{ url: string }>('/v1/calendar/sync/google/start', { app: 'native' });
export const finishGoogle = (state: string, code: string) =>
  post('/v1/calendar/sync/google/finish', { state, code });

export const chooseCalendar = (id: string, choice: CalendarChoice) =>
  post(path`/v1/calendar/sync/calendars/${id}`, choice);

export const refreshAccount = (id: string) => post(path`/v1/calendar/sync/accounts/${id}/refresh`);
export const removeAccount = (id: string) => post(path`/v1/calendar/sync/accounts/${id}/remove`);

export const syncNow = () => post<SyncNowAnswer>('/v1/calendar/sync/now');

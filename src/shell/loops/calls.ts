import type { CalendarPage } from '@/features/calendar/records';
import type { AlarmList } from '@/features/timers/alarms/records';
import { api, post } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';
import type { HouseholdPhrases } from './records';

export const loadAlarms = () => api<AlarmList>('/v1/alarms');
export const reportRang = (id: string) => post(path`/v1/alarms/${id}/rang`, {});

export const loadDays = (from: string, to: string) => api<CalendarPage>(`/v1/calendar${query({ from, to })}`);

export const loadPhrases = () => api<HouseholdPhrases>('/v1/tts/phrases');

import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type { CalendarFeed, CalendarSettings, FeedDraft, MealLayer, SchoolCalendarInfo } from './records';

export const loadFeeds = async () => (await api<{ feeds: CalendarFeed[] }>('/v1/calendar/feeds')).feeds;
export const addFeed = (draft: FeedDraft) => post('/v1/calendar/feeds', draft);
export const removeFeed = (id: string) => post(path`/v1/calendar/feeds/${id}/remove`);
export const restoreFeed = (id: string) => post(path`/v1/calendar/feeds/${id}/restore`);

export const loadSettings = () => api<CalendarSettings>('/v1/calendar/settings');
export const saveSetting = (setting: Partial<CalendarSettings>) => post('/v1/calendar/settings', setting);

export const loadSchoolCalendar = () => api<SchoolCalendarInfo>('/v1/calendar/school');
export const importSchoolFile = (doc: unknown) => post('/v1/calendar/school', { doc });
export const removeSchoolCalendar = () => post('/v1/calendar/school/remove');

/** The list is always written whole. */
export const saveMealLayers = (layers: MealLayer[]) =>
  post('/v1/calendar/school/layers', {
    layers: layers.map(({ personId, menu, meal }) => ({ personId, menu, meal })),
  });

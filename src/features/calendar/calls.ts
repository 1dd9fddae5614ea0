import { post } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';
import type { EventSave, WriteAnswer } from './records';

/** `to` is the first day that is left out. */
export const calendarPath = (from: string, to: string) => `/v1/calendar${query({ from, to })}`;

/** Works offline too. */
export const saveEvent = (body: EventSave) => post<WriteAnswer>('/v1/calendar/events', body);

/** Deletes an event, or only one occurrence if that is given. */
export const deleteEvent = (eventId: string, occurrence?: string | null) =>
  post(path`/v1/calendar/events/${eventId}/delete`, { occurrence });

export const restoreEvent = (eventId: string, occurrence?: string | null) =>
  post(path`/v1/calendar/events/${eventId}/restore`, { occurrence });

export const deleteSyncedEvent = (syncId: string) =>
  post<WriteAnswer>(path`/v1/calendar/sync/events/${syncId}/delete`);

/** Makes an event that another family shares into one of our own. */
export const copySharedEvent = (sharedKey: string) =>
  post<{ id: string }>(path`/v1/calendar/shared/${sharedKey}/copy`);

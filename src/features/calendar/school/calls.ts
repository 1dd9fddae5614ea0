import { api, fileUrl, post } from '@/foundation/server/api';
import { query } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { MenuBox, SchoolChoices, SchoolRunResult, SchoolSync, SchoolWeek } from './records';

const PICTURE = '/v1/school/menu-picture';

export const useWeek = (monday: string) =>
  useSwr<SchoolWeek>(`/v1/school${query({ from: monday, days: 7 })}`);

/** A month is "YYYY-MM". */
export const menuPictureUrl = (menu: string, month: string) => fileUrl(PICTURE + query({ menu, month }));
export const loadMenuBoxes = (menu: string, month: string) =>
  api<MenuBox>(PICTURE + query({ menu, month, boxes: 1 }));

export const loadSync = () => api<SchoolSync>('/v1/school/sync');
export const saveSync = (choices: SchoolChoices) => post('/v1/school/sync', choices);
export const runSync = () => post<SchoolRunResult>('/v1/school/sync/run');

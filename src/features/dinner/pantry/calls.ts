import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { overNewest, overNewestIn } from '@/foundation/ui/edit/newest';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { bodyOf, draftOf } from './draft';
import { PANTRY } from './offline';
import type { BarcodeAnswer, PantryDraft, PantryPage } from './records';

export const usePantry = () => useSwr<PantryPage>(PANTRY, { forEveryone: true });
export const lookUpBarcode = (code: string) => api<BarcodeAnswer>(path`/v1/dinner/pantry/barcode/${code}`);

const loadPantry = () => api<PantryPage>(PANTRY);
/** The form rounds the amount. If nobody changes it there, the exact one stays. */
const loadBodies = async () =>
  (await loadPantry()).items.map((item) => bodyOf({ ...draftOf(item), qty: String(item.qty ?? '') }));

/** Saves what was changed since the form was opened with `start`. */
export const saveItem = async (start: PantryDraft, draft: PantryDraft) =>
  post(PANTRY, await overNewestIn(bodyOf(start), bodyOf(draft), loadBodies));

export const adjustItem = (id: string, by: 1 | -1) => post(path`/v1/dinner/pantry/${id}/adjust`, { by });
export const deleteItem = (id: string) => post(path`/v1/dinner/pantry/${id}/delete`);
export const restoreItem = (id: string) => post(path`/v1/dinner/pantry/${id}/restore`);

/** Saves what was added to the staples and taken off them since they were `start`. */
export async function saveStaples(start: string[], staples: string[]) {
  const changed = await overNewest<Pick<PantryPage, 'staples'>>({ staples: start }, { staples }, loadPantry);
  return post('/v1/dinner/staples', changed);
}

import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { BarcodeAnswer, PantryBody, PantryPage } from './records';

const PANTRY = '/v1/dinner/pantry';

export const usePantry = () => useSwr<PantryPage>(PANTRY);
export const lookUpBarcode = (code: string) => api<BarcodeAnswer>(path`/v1/dinner/pantry/barcode/${code}`);
export const saveItem = (body: PantryBody) => post(PANTRY, body);
export const adjustItem = (id: string, by: 1 | -1) => post(path`/v1/dinner/pantry/${id}/adjust`, { by });
export const deleteItem = (id: string) => post(path`/v1/dinner/pantry/${id}/delete`);
export const restoreItem = (id: string) => post(path`/v1/dinner/pantry/${id}/restore`);
export const saveStaples = (text: string) => post('/v1/dinner/staples', { staples: text.split('\n') });

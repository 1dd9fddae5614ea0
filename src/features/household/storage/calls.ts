import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { StorageBody, StoragePage } from './records';

export const useStorage = () => useSwr<StoragePage>('/v1/storage');

export const saveThing = (thing: StorageBody) => post('/v1/storage', thing);
export const adjustThing = (id: string, by: 1 | -1) => post(path`/v1/storage/${id}/adjust`, { by });
export const deleteThing = (id: string) => post(path`/v1/storage/${id}/delete`);
export const restoreThing = (id: string) => post(path`/v1/storage/${id}/restore`);

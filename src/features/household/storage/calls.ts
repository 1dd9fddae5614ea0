import { MINUTE_MS } from '@/foundation/clock/units';
import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { overNewestIn } from '@/foundation/ui/edit/newest';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { bodyOf, formOf } from './form';
import { STORAGE } from './offline';
import type { StorageBody, StoragePage } from './records';

export const useStorage = () => useSwr<StoragePage>(STORAGE, { pollMs: MINUTE_MS, forEveryone: true });

const loadBodies = async () => (await api<StoragePage>(STORAGE)).items.map((thing) => bodyOf(formOf(thing)));

/** Saves what was changed since the thing was opened as `start`. */
export const saveThing = async (start: StorageBody, thing: StorageBody) =>
  post(STORAGE, await overNewestIn(start, thing, loadBodies));

export const adjustThing = (id: string, by: 1 | -1) => post(path`/v1/storage/${id}/adjust`, { by });
export const deleteThing = (id: string) => post(path`/v1/storage/${id}/delete`);
export const restoreThing = (id: string) => post(path`/v1/storage/${id}/restore`);

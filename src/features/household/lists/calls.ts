import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { ItemChanges, ListDraft, ListsPage } from './records';

export const useLists = () => useSwr<ListsPage>('/v1/lists');

export const saveList = (draft: ListDraft) => post<{ id?: string }>('/v1/lists', draft);
export const deleteList = (id: string) => post(path`/v1/lists/${id}/delete`);
export const restoreList = (id: string) => post(path`/v1/lists/${id}/restore`);
export const clearTicked = (id: string) => post<{ ids: string[] }>(path`/v1/lists/${id}/clear-ticked`);

// These work offline too.
export const addItem = (listId: string, item: { text: string; tags?: string[]; parentId?: string }) =>
  post(path`/v1/lists/${listId}/items`, item);
export const tickItem = (id: string, done: boolean) => post(path`/v1/list-items/${id}/tick`, { done });
export const markReminded = (id: string) => post(path`/v1/list-items/${id}/reminded`);
export const changeItem = (id: string, changes: ItemChanges) => post(path`/v1/list-items/${id}`, changes);
export const deleteItems = (ids: string[]) => post('/v1/list-items/delete', { ids });
export const restoreItems = (ids: string[]) => post('/v1/list-items/restore', { ids });

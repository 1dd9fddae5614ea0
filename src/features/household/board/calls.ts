import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { BoardPage, CardChanges, Col } from './records';

export const useBoard = () => useSwr<BoardPage>('/v1/board');

export const addCard = (personId: string, title: string) => post('/v1/board/cards', { personId, title });
export const moveCard = (id: string, col: Col) => post(path`/v1/board/cards/${id}/move`, { col });
export const changeCard = (id: string, changes: CardChanges) => post(path`/v1/board/cards/${id}`, changes);
export const deleteCard = (id: string) => post(path`/v1/board/cards/${id}/delete`);
export const restoreCard = (id: string) => post(path`/v1/board/cards/${id}/restore`);
export const clearDone = (personId: string) => post<{ ids: string[] }>('/v1/board/clear-done', { personId });
export const restoreCards = (ids: string[]) => post('/v1/board/restore', { ids });

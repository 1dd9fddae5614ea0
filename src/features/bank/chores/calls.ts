import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { Reward } from '../account/records';
import type { BoardAnswer, ChoreBody, TickAnswer } from './records';

export const useBoard = () => useSwr<BoardAnswer>('/v1/chores');

export const tickChore = (id: string, personId?: string) =>
  post<TickAnswer>(path`/v1/chores/${id}/done`, { personId });
export const undoTick = (doneId: string) => post(path`/v1/chores/done/${doneId}/undo`);

export const postChore = (chore: ChoreBody) => post('/v1/chores', chore);
export const archiveChore = (id: string) => post(path`/v1/chores/${id}/archive`);
export const setLateHalf = (lateHalf: boolean) =>
  api('/v1/chores/settings', { method: 'PUT', json: { lateHalf } });

/** Gives a person one starter chore, or all of them when `id` is left out. */
export const giveTemplates = (personId: string, id?: string) =>
  post('/v1/chores/templates/give', { personId, id });
export const removeTemplate = (id: string) => post(path`/v1/chores/templates/${id}/remove`);

export const addReward = (reward: Omit<Reward, 'id'>) => post('/v1/rewards', reward);

import { MINUTE_MS } from '@/foundation/clock/units';
import { withWrite } from '@/foundation/offline/offline';
import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { overNewestIn } from '@/foundation/ui/edit/newest';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { Reward } from '../account/records';
import { fill } from './board';
import { bodyOf, formOf } from './form';
import type { BoardAnswer, ChoreBody, TickAnswer } from './records';

const CHORES = '/v1/chores';

export const useBoard = () => useSwr<BoardAnswer>(CHORES, { pollMs: MINUTE_MS });

const doneAt = (id: string) => path`/v1/chores/${id}/done`;
export const tickChore = (id: string, personId?: string) => post<TickAnswer>(doneAt(id), { personId });
export const withTick = (board: BoardAnswer, id: string, personId?: string) =>
  withWrite(CHORES, board, doneAt(id), { personId });
export const undoTick = (doneId: string) => post(path`/v1/chores/done/${doneId}/undo`);

const loadBodies = async () =>
  fill(await api<BoardAnswer>(CHORES)).chores.map((chore) => bodyOf(formOf(chore)));

/** Saves what was changed since the chore was opened as `start`. */
export const postChore = async (start: ChoreBody, chore: ChoreBody) =>
  post(CHORES, await overNewestIn(start, chore, loadBodies));
export const archiveChore = (id: string) => post(path`/v1/chores/${id}/archive`);
export const setLateHalf = (lateHalf: boolean) =>
  api('/v1/chores/settings', { method: 'PUT', json: { lateHalf } });

/** Gives a person one starter chore, or all of them when `id` is left out. */
export const giveTemplates = (personId: string, id?: string) =>
  post('/v1/chores/templates/give', { personId, id });
export const removeTemplate = (id: string) => post(path`/v1/chores/templates/${id}/remove`);

export const addReward = (reward: Omit<Reward, 'id'>) => post('/v1/rewards', reward);

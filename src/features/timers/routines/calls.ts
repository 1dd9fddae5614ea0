import { api, post } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';
import { overNewestIn } from '@/foundation/ui/edit/newest';
import { ROUTINES_NOW } from './offline';
import type {
  RoutineKey,
  RoutineNow,
  RoutineSettings,
  RoutineSetup,
  RoutineStatsPage,
  RoutineStep,
  RunStep,
  TodayChange,
} from './records';
import { stepBody } from './settings/stepLists';

const SETTINGS = '/v1/routines/settings';

export const getRoutineNow = () => api<RoutineNow>(ROUTINES_NOW);

export const changeToday = (routine: RoutineKey, change: TodayChange) =>
  post(path`/v1/routines/${routine}/today`, change);

/** A racing kid waits for it, and may try again: a second tap like the first changes nothing. */
const TAP_MS = 15_000;
const postToRun = (id: string, verb: string, json = {}) =>
  api(path`/v1/routines/runs/${id}/${verb}`, { method: 'POST', json, timeoutMs: TAP_MS });

/** No `personId` goes with a downstairs step, nor from a kid's own phone. */
export const flipStep = (runId: string, step: RunStep, personId?: string) =>
  postToRun(runId, step.done ? 'untick' : 'tick', { stepId: step.id, personId });
export const goUpstairs = (runId: string) => postToRun(runId, 'upstairs');
export const reportHere = (runId: string, personId: string) => postToRun(runId, 'here', { personId });
export const markWet = (runId: string, personId: string, wet: boolean) =>
  postToRun(runId, 'wet', { personId, wet });
/** Without amounts the server gives the usual ones. */
export const approveRun = (runId: string, tokens?: Record<string, number>) =>
  postToRun(runId, 'approve', { tokens });
export const cancelRun = (runId: string) => postToRun(runId, 'cancel');
export const hideRun = (runId: string) => postToRun(runId, 'hide');

export const getSetup = () => api<RoutineSetup>(SETTINGS);
export const saveSettings = (change: Partial<RoutineSettings>) =>
  api<RoutineSetup>(SETTINGS, { method: 'PUT', json: change });
/** Saves what was changed since the step was opened as `start`. */
export const saveStep = async (start: RoutineStep, step: RoutineStep) =>
  post('/v1/routines/steps', stepBody(await overNewestIn(start, step, async () => (await getSetup()).steps)));
export const removeStep = (id: string) => post(path`/v1/routines/steps/${id}/remove`, {});

export const getStats = (routine: RoutineKey, days: number) =>
  api<RoutineStatsPage>(`/v1/routines/stats${query({ routine, days })}`);

import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { PLAN_DAYS, type PlanBody, type WeekPlan } from './records';

const WEEK = `/v1/dinner/plan?days=${PLAN_DAYS}`;

export const useWeek = () => useSwr<WeekPlan>(WEEK, { forEveryone: true });
export const addToPlan = (body: PlanBody) => post('/v1/dinner/plan', body);
export const deleteEntry = (id: string) => post(path`/v1/dinner/plan/${id}/delete`);
export const restoreEntry = (id: string) => post(path`/v1/dinner/plan/${id}/restore`);

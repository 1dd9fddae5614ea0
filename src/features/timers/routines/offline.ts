import { dayRule } from '@/foundation/offline/dayRule';
import type { RoutineNow } from './records';

export const ROUTINES_NOW = '/v1/routines/now';

/** Yesterday's races are over, and its weather too. */
export const ROUTINE_DAY = dayRule<RoutineNow>(ROUTINES_NOW, () => ({ runs: [], wear: null }));

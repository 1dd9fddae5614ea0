import { dayRule } from '@/foundation/offline/dayRule';
import type { ComputerTimeKid } from './records';

export const SCREEN_NOW = '/v1/bank/screen/now';

/** Nobody knows yet how much the kids have today. */
export const COMPUTER_DAY = dayRule<{ kids?: ComputerTimeKid[] }>(SCREEN_NOW, () => ({ kids: [] }));

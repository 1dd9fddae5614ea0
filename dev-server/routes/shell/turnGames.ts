import type { AttentionAnswer, TurnGameAttention } from '@/shell/chips/records';
import { get } from '../../core/route';
import { perHousehold } from '../../core/state';

/** The board games that wait for the family's move. */
export const waitingGamesOf = perHousehold((): TurnGameAttention[] => []);

export const turnGameRoutes = [
  get('/v1/turn-games/attention', ({ household }): AttentionAnswer => ({ items: waitingGamesOf(household) })),
];

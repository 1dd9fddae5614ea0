import { AT_HOME, type TurnGameAnswer } from '@/features/games/families/records';
import type { TurnGameKey } from '@/features/games/families/rules/turnGames';
import { MOM } from '../../../dev-server/demo';
import type { StandIn } from '../../../dev-server/standIn';

/** Starts a game between two of the demo family. */
export async function homeGame(server: StandIn, game: TurnGameKey, player: string, opponent: string) {
  const body = { game, family: AT_HOME, player, opponent };
  return (await server.as(MOM).post<TurnGameAnswer>('/v1/turn-games', body)).game;
}

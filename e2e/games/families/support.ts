import { AT_HOME, type TurnGameAnswer } from '@/features/games/families/records';
import type { TurnGameKey, TurnGameState } from '@/features/games/families/rules/turnGames';
import { find } from '../../../dev-server/core/refuse';
import { MOM } from '../../../dev-server/demo';
import { matchesOf } from '../../../dev-server/routes/games/families/matches';
import type { StandIn } from '../../../dev-server/standIn';

/** Starts a game between two of the demo family. */
export async function homeGame(server: StandIn, game: TurnGameKey, player: string, opponent: string) {
  const body = { game, family: AT_HOME, player, opponent };
  return (await server.as(MOM).post<TurnGameAnswer>('/v1/turn-games', body)).game;
}

/** Puts a game into a position of the journey's choosing. */
export function setPosition(server: StandIn, id: string, state: TurnGameState): void {
  find(matchesOf(server.world), id, 'game').state = state;
}

export const routeOf = ({ id }: { id: string }) => `/games/families/${id}`;

export const POLL_MS = 10_000;

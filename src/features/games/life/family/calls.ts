import { copySaver } from '@/foundation/offline/offline';
import { api } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { postMove } from '@/kits/games/calls';
import type { GameVerb, LifeFamilyGame, LifeFamilyGameRow, NewFamilyGame } from './records';

const GAMES = '/v1/life/games';

export const useFamilyGames = () => useLoad(GAMES, () => api<{ games: LifeFamilyGameRow[] }>(GAMES));

export const startGame = (game: NewFamilyGame) => postMove<{ id: string }>(GAMES, game);

const gamePath = (id: string) => path`/v1/life/games/${id}`;

export const loadGame = (id: string) => api<LifeFamilyGame>(gamePath(id));

export async function sendGameVerb(id: string, verb: GameVerb, body: object) {
  const saveCopy = copySaver(gamePath(id));
  const game = await postMove<LifeFamilyGame>(`${gamePath(id)}/${verb}`, body);
  saveCopy(game);
  return game;
}

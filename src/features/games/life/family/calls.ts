import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import type { GameVerb, LifeFamilyGame, LifeFamilyGameRow, NewFamilyGame } from './records';

const GAMES = '/v1/life/games';

export const useFamilyGames = () => useLoad(GAMES, () => api<{ games: LifeFamilyGameRow[] }>(GAMES));

export const startGame = (game: NewFamilyGame) => post<{ id: string }>(GAMES, game);

export const loadGame = (id: string) => api<LifeFamilyGame>(path`/v1/life/games/${id}`);

export const sendGameVerb = (id: string, verb: GameVerb, body: object) =>
  post<LifeFamilyGame>(path`/v1/life/games/${id}/${verb}`, body);

import { api, post } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';
import { postMove } from '@/kits/games/calls';
import type { Side } from '../board/turns';
import type { NewTurnGame, TurnActions, TurnGameAnswer, TurnGameList, TurnGameSettings } from './records';

export const loadTurnGames = () => api<TurnGameList>('/v1/turn-games');

export const makeTurnGame = async (game: NewTurnGame) =>
  (await post<TurnGameAnswer>('/v1/turn-games', game)).game;

export const saveTurnGameSettings = (change: Partial<TurnGameSettings>) =>
  post('/v1/turn-games/settings', change);

/** `side` is for a screen that has chosen one of the two that it could play. */
export const gamePath = (id: string, side: Side | undefined) => path`/v1/turn-games/${id}` + query({ side });

export const loadTurnGame = async (id: string, side: Side | undefined) =>
  (await api<TurnGameAnswer>(gamePath(id, side))).game;

export const actInTurnGame = <Verb extends keyof TurnActions>(
  id: string,
  verb: Verb,
  body: TurnActions[Verb],
) => postMove<TurnGameAnswer>(path`/v1/turn-games/${id}/${verb}`, body);

export const LIST_ROUTE = '/games/families';
export const gameRoute = (id: string) => path`/games/families/${id}`;

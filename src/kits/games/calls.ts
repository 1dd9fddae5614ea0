import { api } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { GAMES } from './play/offline';
import type { GameProgress, GamesInfo } from './records';

/** Somebody waits in front of the board, so no call of a game may hang for minutes. */
const MOVE_MS = 8000;

export const postMove = <Answer>(address: string, json: object = {}) =>
  api<Answer>(address, { method: 'POST', json, timeoutMs: MOVE_MS });

export const loadGamesInfo = () => api<GamesInfo>(GAMES);

export const loadProgress = (game: string) => api<GameProgress>(path`/v1/games/progress/${game}`);

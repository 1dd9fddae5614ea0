import { api } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type { GameProgress, GamesInfo } from './records';

export const loadGamesInfo = () => api<GamesInfo>('/v1/games');

export const loadProgress = (game: string) => api<GameProgress>(path`/v1/games/progress/${game}`);

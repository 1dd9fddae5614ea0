import { api } from '@/foundation/server/api';
import type { GamesInfo } from './records';

export const loadGamesInfo = () => api<GamesInfo>('/v1/games');

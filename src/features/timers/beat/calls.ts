import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useLoad, useSwr } from '@/foundation/ui/hooks/useLoad';
import type { Approval } from '@/kits/money/records';
import type { BeatGameBody, BeatGames, BeatNow, BeatRun, BeatStart, TokenAmounts } from './records';

const NOW = '/v1/beat/now';

export const getBeatNow = () => api<BeatNow>(NOW);
export const useBeatNow = (pollMs?: number) => useLoad(NOW, getBeatNow, { pollMs });
export const useBeatGames = () => useSwr<BeatGames>('/v1/beat/games');
export const useBeatHistory = () => useSwr<{ history: BeatRun[] }>('/v1/beat/history');

export const saveGame = (game: BeatGameBody) => post('/v1/beat/games', game);
export const archiveGame = (id: string) => post(path`/v1/beat/games/${id}/archive`, {});

export const startRun = (start: BeatStart) => post('/v1/beat/runs', start);
/** A kitchen screen sends the PIN of the grown-up who checked. */
export const stopRun = (id: string, approval?: Approval) =>
  post<BeatNow>(path`/v1/beat/runs/${id}/stop`, approval ?? {});
export const cancelRun = (id: string) => post(path`/v1/beat/runs/${id}/cancel`, {});
export const giveTokens = (id: string, tokens: TokenAmounts) =>
  post(path`/v1/beat/runs/${id}/tokens`, { tokens });

import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { overNewestIn } from '@/foundation/ui/edit/newest';
import { useLoad, useSwr } from '@/foundation/ui/hooks/useLoad';
import type { Approval } from '@/kits/money/records';
import { bodyOf, draftOf } from './phone/draft';
import type { BeatGameBody, BeatGames, BeatNow, BeatRun, BeatStart, TokenAmounts } from './records';

const NOW = '/v1/beat/now';
const GAMES = '/v1/beat/games';

export const getBeatNow = () => api<BeatNow>(NOW);
/** For everyone, or a race would begin again at the end of a kid's turn. */
export const useBeatNow = (pollMs?: number) => useLoad(NOW, getBeatNow, { pollMs, forEveryone: true });
export const useBeatGames = () => useSwr<BeatGames>(GAMES);
export const useBeatHistory = () => useSwr<{ history: BeatRun[] }>('/v1/beat/history');

const loadBodies = async () => (await api<BeatGames>(GAMES)).games.map((game) => bodyOf(draftOf(game)));

/** Saves what was changed since the game was opened as `start`. */
export const saveGame = async (start: BeatGameBody, game: BeatGameBody) =>
  post(GAMES, await overNewestIn(start, game, loadBodies));
export const archiveGame = (id: string) => post(path`/v1/beat/games/${id}/archive`, {});

export const startRun = (start: BeatStart) => post('/v1/beat/runs', start);
/** A kitchen screen sends the PIN of the grown-up who checked. */
export const stopRun = (id: string, approval?: Approval) =>
  post<BeatNow>(path`/v1/beat/runs/${id}/stop`, approval ?? {});
export const cancelRun = (id: string) => post(path`/v1/beat/runs/${id}/cancel`, {});
export const giveTokens = (id: string, tokens: TokenAmounts) =>
  post(path`/v1/beat/runs/${id}/tokens`, { tokens });

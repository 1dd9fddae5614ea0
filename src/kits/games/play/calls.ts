import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type { PlayResult, PlayReward, PlayStart } from './records';

/** The next game waits for the last one's reward. */
const REWARD_WAIT_MS = 15_000;

/** Returns the play's id. A play that is given up is simply never finished. */
export const openPlay = async (start: PlayStart) =>
  (await post<{ playId: string }>('/v1/games/play', start)).playId;

export const finishPlay = (playId: string, result: PlayResult) =>
  api<PlayReward>(path`/v1/games/play/${playId}/finish`, {
    method: 'POST',
    json: result,
    timeoutMs: REWARD_WAIT_MS,
  });

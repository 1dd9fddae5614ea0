import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type { PlayResult, PlayReward, PlayStart } from './records';

/** Returns the play's id. A play that is given up is simply never finished. */
export const openPlay = async (start: PlayStart) =>
  (await post<{ playId: string }>('/v1/games/play', start)).playId;

export const finishPlay = (playId: string, result: PlayResult) =>
  post<PlayReward>(path`/v1/games/play/${playId}/finish`, result);

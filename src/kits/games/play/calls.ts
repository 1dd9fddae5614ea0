import { path } from '@/foundation/server/path';
import { postMove } from '../calls';
import type { PlayResult, PlayReward, PlayStart } from './records';

/** Returns the play's id. A play that is given up is simply never finished. */
export const openPlay = async (start: PlayStart) =>
  (await postMove<{ playId: string }>('/v1/games/play', start)).playId;

/** Without an answer, the result waits in the outbox. */
export const finishPlay = (playId: string, result: PlayResult) =>
  postMove<PlayReward>(path`/v1/games/play/${playId}/finish`, result);

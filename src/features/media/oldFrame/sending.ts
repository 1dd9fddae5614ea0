import { saysSpaceIsFull } from '../photos/library';
import type { Refused } from './records';

/** The rests, in milliseconds, keep the frame usable meanwhile. */
export const PACE = { batch: 10, afterFile: 800, afterBatch: 4000 };

export function restAfter(handled: number): number {
  return handled > 0 && handled % PACE.batch === 0 ? PACE.afterBatch : PACE.afterFile;
}

/** What a failed upload means for the import. */
export function refusal(
  status: number,
  message: string,
  video: boolean,
): 'retry' | 'closed' | 'full' | Refused {
  if (status === 0 || status === 429 || status >= 500) return 'retry';
  if ([409, 401, 403].includes(status)) return 'closed';
  if (status === 413 && saysSpaceIsFull(message)) return 'full';
  return video && [413, 415].includes(status) ? 'video' : 'bad';
}

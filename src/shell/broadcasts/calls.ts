import { api, basePost } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';
import type { BroadcastsAnswer } from './records';

export const loadBroadcasts = (after?: number) => api<BroadcastsAnswer>(`/v1/broadcasts${query({ after })}`);

/** The server lets one screen only pass a message on to the house speakers. */
export async function claimRelay(id: number): Promise<boolean> {
  return (await basePost<{ relay?: boolean }>(path`/v1/broadcast/${id}/relay`)).relay === true;
}

import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type { WritingStat, WritingTry } from './records';

export async function loadProgress(personId: string): Promise<WritingStat[]> {
  return (await api<{ chars: WritingStat[] }>(path`/v1/writing/stats?person=${personId}`)).chars;
}

export const saveTry = (finished: WritingTry) => post('/v1/writing/tries', finished);

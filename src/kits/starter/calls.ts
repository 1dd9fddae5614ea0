import { api, post } from '@/foundation/server/api';
import type { StarterArea, StarterCounts } from './records';

export async function loadCounts() {
  return (await api<StarterCounts>('/v1/starter')).counts ?? {};
}

export const removeStarters = (area: StarterArea) =>
  post<{ removed: number }>('/v1/starter/remove', { area });

/** Puts back what the area's last removal took. */
export const restoreStarters = (area: StarterArea) => post('/v1/starter/restore', { area });

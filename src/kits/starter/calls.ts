import { post } from '@/foundation/server/api';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { StarterArea, StarterCounts } from './records';

/** The saved copy comes first, so that the offer to remove examples doesn't push a page down under a finger. */
export const useStarterCounts = () => useSwr<StarterCounts>('/v1/starter');

export const removeStarters = (area: StarterArea) =>
  post<{ removed: number }>('/v1/starter/remove', { area });

/** Puts back what the area's last removal took. */
export const restoreStarters = (area: StarterArea) => post('/v1/starter/restore', { area });

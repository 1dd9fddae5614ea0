import { api } from '@/foundation/server/api';
import type { CookingBadge } from './records';

export const loadCookingBadges = () =>
  api<{ dishes?: CookingBadge[] }>('/v1/cooking?brief=1', { timeoutMs: 8000 });

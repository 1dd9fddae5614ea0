import { ApiError } from '@/foundation/server/errors';
import type { Person } from '@/foundation/session/records';

/** What a kid must do next when a turn without a PIN was refused, or null when no PIN would help. */
export function pinWayFor(failure: unknown, kid: Person): 'type' | 'set' | null {
  if (!(failure instanceof ApiError)) return null;
  if (failure.needPin) return failure.needPin.hasPin ? 'type' : 'set';
  return failure.status === 400 && kid.has_pin ? 'type' : null;
}

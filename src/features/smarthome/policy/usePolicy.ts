import { RECORD_AGE_MS } from '@/foundation/session/askAgain';
import type { Role } from '@/foundation/session/records';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadPolicy } from './calls';

/**
 * The family policy as the server answers it to the present asker. It is dropped the moment the role or the
 * turn changes, so that a grown-up's rights never outlast their turn. It is asked for now and then, or a doorbell that
 * was picked on a phone would not ring on the wall.
 */
export function usePolicy(role: Role, inTurn: boolean) {
  const { data, error, reload, set } = useLoad(`${role} ${inTurn}`, loadPolicy, {
    pollMs: RECORD_AGE_MS,
  });
  return { rules: data ?? null, err: error || null, reload, set };
}

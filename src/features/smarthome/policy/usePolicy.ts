import type { Role } from '@/foundation/session/records';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadPolicy } from './calls';

/**
 * The family policy as the server answers it to the present asker. It is dropped the moment the role or the
 * turn changes, so that a grown-up's rights never outlast their turn.
 */
export function usePolicy(role: Role, inTurn: boolean) {
  const { data, error, reload, set } = useLoad(`${role} ${inTurn}`, loadPolicy);
  return { rules: data ?? null, err: error || null, reload, set };
}

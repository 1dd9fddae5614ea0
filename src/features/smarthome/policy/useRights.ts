import type { MeRecord } from '@/foundation/session/records';
import { rules, viewerOf } from './rules';
import { usePolicy } from './usePolicy';

/** What the person at this device may use and see. `error` is set only while no policy is loaded. */
export function useRights(me: MeRecord) {
  const { rules: policy, err } = usePolicy(me.role, !!me.turn);
  const viewer = viewerOf(me, policy);
  return { ...rules(me.household.id, viewer, policy), viewer, error: policy ? null : err };
}

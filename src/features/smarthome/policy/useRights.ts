import type { MeRecord } from '@/foundation/session/records';
import { rules, viewerOf } from './rules';
import { usePolicy } from './usePolicy';

/**
 * What the person at this device may use and see. It is `known` once the policy has loaded, and at once for a grown-up.
 * `error` is set only while no policy is loaded.
 */
export function useRights(me: MeRecord) {
  const { rules: policy, err } = usePolicy();
  const viewer = viewerOf(me, policy);
  const known = !!policy || viewer === 'grownup';
  return { ...rules(me.household.id, viewer, policy), viewer, known, error: policy ? null : err };
}

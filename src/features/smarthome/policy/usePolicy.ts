import { RECORD_AGE_MS } from '@/foundation/session/askAgain';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { POLICY_PATH } from './calls';
import type { HaPolicy } from './records';

/**
 * The family policy as the server answers it to the present asker. With each turn it starts afresh, so that a grown-up's
 * rights never outlast theirs. It is asked for now and then, or a doorbell that was picked on a phone would not ring on
 * the wall.
 */
export function usePolicy(options?: { forEveryone: boolean }) {
  const { data, error, reload, set } = useSwr<HaPolicy>(POLICY_PATH, { pollMs: RECORD_AGE_MS, ...options });
  return { rules: data ?? null, err: error || null, reload, set };
}

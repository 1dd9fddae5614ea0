import type { MeRecord } from '@/foundation/session/records';

/** "handoff" sets a frame up for another family only; "both" also for the user's own. */
export type SetupWho = 'none' | 'both' | 'handoff';

export const HANDOFF_NOTE =
  'Leave it on. When they scan the code with their phone camera, it joins their family.';

export function setupWho(me: Pick<MeRecord, 'role' | 'shared'> | null): SetupWho {
  if (!me) return 'handoff';
  return me.role === 'grownup' && !me.shared ? 'both' : 'none';
}

import type { MeRecord } from '@/foundation/session/records';

/** On a kitchen screen, in a turn or in a support session, personal tasks are refused. */
export function awayFromOwnPhone({ shared, turn, support }: MeRecord): boolean {
  return Boolean(shared || turn || support);
}

import type { MeRecord, Role } from '@/foundation/session/records';
import { signal } from '@/foundation/signal';
import { scopeOf } from './cachePolicy';

const IDENTITY_WAIT_MS = 6000;

/** Whose cache is read, and whose writes are made. */
export interface OfflineIdentity {
  scope: string;
  household: string;
  personId: string | null;
  role: Role;
}

export function isMeRecord(value: unknown): value is MeRecord {
  return Boolean((value as Partial<MeRecord> | null)?.household?.id);
}

export function createIdentity() {
  let identity: OfflineIdentity | null = null;
  const arrived = signal();

  return {
    now: () => identity,

    set(me: MeRecord | null) {
      identity = me && {
        scope: scopeOf(me),
        household: me.household.id,
        personId: me.me?.id ?? null,
        role: me.role,
      };
      if (identity) arrived.emit();
    },

    /** Waits a little for the session record, which is usually on its way. */
    async known(): Promise<void> {
      if (identity) return;
      await new Promise<void>((resolve) => {
        const timer = setTimeout(stopWaiting, IDENTITY_WAIT_MS);
        const unsubscribe = arrived.on(stopWaiting);
        function stopWaiting() {
          clearTimeout(timer);
          unsubscribe();
          resolve();
        }
      });
    },
  };
}

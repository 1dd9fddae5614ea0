import { useState, type ReactNode } from 'react';
import { askGrownup } from '@/foundation/pins/askGrownup';
import type { MeRecord } from '@/foundation/session/records';
import type { GateKind, GrownupApproval } from '../policy/records';
import { PinSheet } from './PinSheet';

/** The approval is null where the session itself is a grown-up's. */
type Guarded = (approval: GrownupApproval | null) => void;

export interface GrownupGate {
  run(why: string, then: Guarded, kind?: GateKind): void;
  sheet: ReactNode;
}

/** Lets a grown-up through, starts a grown-up's turn on a kitchen screen, and asks for a PIN on a kid's phone. */
export function useGrownupGate(me: MeRecord | null): GrownupGate {
  const [asking, setAsking] = useState<{ why: string; action: Guarded; kind: GateKind } | null>(null);

  function run(why: string, action: Guarded, kind: GateKind = 'action'): void {
    if (!me) return;
    if (me.role === 'grownup') action(null);
    else if (me.shared) askGrownup(why, () => action(null));
    else setAsking({ why, action, kind });
  }

  const sheet = asking && (
    <PinSheet
      why={asking.why}
      kind={asking.kind}
      onCancel={() => setAsking(null)}
      onOk={(approval) => {
        setAsking(null);
        asking.action(approval);
      }}
    />
  );
  return { run, sheet };
}

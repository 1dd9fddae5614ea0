import { useEffect, useMemo, useState } from 'react';
import { now } from '@/foundation/clock/clock';
import type { MeRecord } from '@/foundation/session/records';
import { useFlash } from '@/foundation/ui/hooks/useFlash';
import { play } from '@/kits/speech/sounds';
import { useDeviceHa } from '../link/link';
import { useLive } from '../link/useLive';
import type { DoorbellRule } from '../policy/records';
import { usePolicy } from '../policy/usePolicy';
import { DoorbellWatch, NEST_EVENT, type DoorbellHit } from './doorbellWatch';
import { DoorView } from './DoorView';

const DOOR_VIEW_MS = 60_000;
const SECOND_CHIME_MS = 1200;

export function DoorWatcher({ me, shared }: { me: MeRecord; shared: boolean }) {
  const householdId = me.household.id;
  const cfg = useDeviceHa(householdId);
  const rule = useDoorbellRule(me);
  const wanted = rule?.triggers.length && (shared ? rule.screens : rule.kids) ? rule : null;
  const watch = useMemo(() => wanted && new DoorbellWatch(householdId, wanted, now), [householdId, wanted]);
  const [ring, showRing] = useFlash<DoorbellHit>(DOOR_VIEW_MS);

  const connection = useLive(watch && cfg, null, {
    events: [NEST_EVENT],
    onEvent(event) {
      const { live } = connection;
      const hit = live && watch?.nestEvent(event, live.states, live.registry);
      if (hit) showRing(hit);
    },
  });

  useEffect(() => {
    const { live } = connection;
    if (!live || !watch) return;
    live.watch(watch.ids(live.states.keys()));
    const hit = watch.check(live.states, live.registry);
    if (hit) showRing(hit);
  }, [connection, watch, showRing]);

  useEffect(() => {
    if (!ring) return;
    play('chime');
    const timer = setTimeout(() => play('chime'), SECOND_CHIME_MS);
    return () => clearTimeout(timer);
  }, [ring]);

  return ring && cfg ? <DoorView cfg={cfg} ring={ring} onClose={() => showRing(null)} /> : null;
}

/**
 * The doorbell rule, as the same object until it really changes. It grants no rights, so it is kept while a change of
 * turn reloads the policy, and no ring is missed.
 */
function useDoorbellRule(me: MeRecord): DoorbellRule | undefined {
  const policy = usePolicy(me.role, !!me.turn).rules;
  const [rule, setRule] = useState<DoorbellRule>();
  if (policy && JSON.stringify(policy.doorbell) !== JSON.stringify(rule)) setRule(policy.doorbell);
  return rule;
}

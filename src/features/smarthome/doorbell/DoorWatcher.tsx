import { useEffect, useState } from 'react';
import { now } from '@/foundation/clock/clock';
import type { MeRecord } from '@/foundation/session/records';
import { useFlash } from '@/foundation/ui/hooks/useFlash';
import { play } from '@/kits/speech/sounds';
import type { HaConfig } from '../link/deviceLink';
import { useDeviceHa } from '../link/link';
import { useLive } from '../link/useLive';
import type { DoorbellRule } from '../policy/records';
import { usePolicy } from '../policy/usePolicy';
import { DoorbellWatch, NEST_EVENT, type DoorbellHit } from './doorbellWatch';
import { DoorView } from './DoorView';

const DOOR_VIEW_MS = 60_000;
const SECOND_CHIME_MS = 1200;

export function DoorWatcher({ me, shared }: { me: MeRecord; shared: boolean }) {
  const cfg = useDeviceHa(me.household.id);
  // The rule grants no rights, so it is kept while a change of turn reloads the policy, and no ring is missed.
  const rule = usePolicy({ forEveryone: true }).rules?.doorbell;
  const listens = rule?.triggers.length && (shared ? rule.screens : rule.kids);
  const [ring, showRing] = useFlash<DoorbellHit>(DOOR_VIEW_MS);

  useEffect(() => {
    if (!ring) return;
    play('chime');
    const timer = setTimeout(() => play('chime'), SECOND_CHIME_MS);
    return () => clearTimeout(timer);
  }, [ring]);

  return (
    <>
      {cfg && listens && (
        <Listener
          key={JSON.stringify(rule)}
          cfg={cfg}
          householdId={me.household.id}
          rule={rule}
          onRing={showRing}
        />
      )}
      {ring && cfg && <DoorView cfg={cfg} ring={ring} onClose={() => showRing(null)} />}
    </>
  );
}

interface ListenerProps {
  cfg: HaConfig;
  householdId: string;
  rule: DoorbellRule;
  onRing: (ring: DoorbellHit) => void;
}

/**
 * Draws nothing. It is made afresh when the family chooses another doorbell, which may be newer than the connection
 * and unknown to it.
 */
function Listener({ cfg, householdId, rule, onRing }: ListenerProps) {
  const [watch] = useState(() => new DoorbellWatch(householdId, rule, now));
  const report = (ring: DoorbellHit | null) => ring && onRing(ring);

  useLive(cfg, null, {
    events: [NEST_EVENT],
    onEvent: (event, { states, registry }) => report(watch.nestEvent(event, states, registry)),
    onEachChange(live) {
      live.watch(watch.ids(live.states, live.registry));
      report(watch.check(live.states, live.registry));
    },
  });
  return null;
}

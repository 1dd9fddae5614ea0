import type { MeRecord } from '@/foundation/session/records';
import { HA_SUPPORTED } from '@/native/haSupport';
import { DoorWatcher } from '../onDemand';

/** Chimes and shows the door camera on kitchen screens and kids' phones, above everything else. */
export function DoorbellLayer({ me, shared }: { me: MeRecord; shared: boolean }) {
  const watches = HA_SUPPORTED && me.features.cameras && (shared || me.role === 'kid');
  return watches ? <DoorWatcher key={me.household.id} me={me} shared={shared} /> : null;
}

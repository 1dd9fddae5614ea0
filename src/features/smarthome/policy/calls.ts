import { api, post } from '@/foundation/server/api';
import type { FamilyChoices, GateKind, GrownupApproval, HaPolicy } from './records';

const POLICY_PATH = '/v1/smarthome/policy';

export const loadPolicy = () => api<HaPolicy>(POLICY_PATH);

/** Sends the whole of each part that is in use, and nothing of the other. */
export function savePolicy(
  { smartHome, cameras }: HaPolicy,
  { kidControls, announce, kidCameras, screenCameras, doorbell }: FamilyChoices,
  approval: GrownupApproval | null,
) {
  return post(POLICY_PATH, {
    ...(smartHome && { kidControls, announce }),
    ...(cameras && { kidCameras, screenCameras, doorbell }),
    ...approval,
  });
}

/** Fails unless the PIN is that grown-up's. */
export const checkGrownupPin = (approval: GrownupApproval, why: GateKind) =>
  post('/v1/smarthome/grownup-ok', { ...approval, why });

interface DeviceRow {
  id: string;
  name: string;
  kind: string;
  person_id?: string | null;
  revoked_at?: string | null;
}

export async function loadKitchenScreens(): Promise<DeviceRow[]> {
  const { devices } = await api<{ devices: DeviceRow[] }>('/v1/devices');
  return devices.filter((device) => device.kind === 'frame' && !device.person_id && !device.revoked_at);
}

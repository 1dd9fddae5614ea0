import { api, post } from '@/foundation/server/api';
import type { DeviceList, DeviceRecord } from '@/kits/family/deviceRecords';
import type { FamilyChoices, GateKind, GrownupApproval, HaPolicy } from './records';

export const POLICY_PATH = '/v1/smarthome/policy';

export const loadPolicy = () => api<HaPolicy>(POLICY_PATH);

/** Saves the smart home's and the cameras' choices, each only if that feature is on. */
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
  post('/v1/smarthome/grownup-ok', { ...approval, why }, { onlyAsks: true });

export async function loadKitchenScreens(): Promise<DeviceRecord[]> {
  const { devices } = await api<DeviceList>('/v1/devices');
  return devices.filter((device) => device.kind === 'frame' && !device.person_id && !device.revoked_at);
}

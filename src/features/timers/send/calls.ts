import { post } from '@/foundation/server/api';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { DeviceRecord } from '@/kits/family/deviceRecords';
import type { CommandRequest } from './records';

/** The kitchen screens that are still connected; none until the server has answered. */
export function useFamilyScreens() {
  const { data, error } = useSwr<{ devices: DeviceRecord[] }>('/v1/devices');
  return { screens: data?.devices.filter((device) => !device.person_id && !device.revoked_at), error };
}

/** Without a `deviceId` it goes to every screen. */
export const sendCommand = (request: CommandRequest, deviceId: string | null) =>
  post('/v1/devices/commands', { ...request, deviceId });

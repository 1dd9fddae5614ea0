import { post } from '@/foundation/server/api';
import { useAnswered } from '@/foundation/ui/hooks/useAnswered';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { DeviceRecord } from '@/kits/family/deviceRecords';
import type { CommandRequest } from './records';

/** The kitchen screens that are still connected; none until the server has answered. Only grown-ups may ask for them. */
export function useFamilyScreens(grownup = true) {
  const loaded = useSwr<{ devices: DeviceRecord[] }>(grownup ? '/v1/devices' : null);
  const answered = useAnswered(loaded);
  const screens = loaded.data?.devices.filter((device) => !device.person_id && !device.revoked_at);
  return { screens, answered, error: loaded.error };
}

/** The one that was chosen, or null, which stands for all, once that is no longer connected. */
export const chosenScreen = (screens: { id: string }[] | undefined, chosen: string | null) =>
  screens?.find(({ id }) => id === chosen)?.id ?? null;

/** Without a `deviceId` it goes to every screen. */
export const sendCommand = (request: CommandRequest, deviceId: string | null) =>
  post('/v1/devices/commands', { ...request, deviceId });

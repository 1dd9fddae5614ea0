// What the shell needs of the smart home. Only a device that can link to a house fetches the code behind it.
import { later } from '@/foundation/ui/later';
import { HA_SUPPORTED } from '@/native/haSupport';
import type * as speakers from './requests/sayOnSpeakers';

/** Mount these two only where `HA_SUPPORTED` holds. */
export const DoorWatcher = later(async () => (await import('./doorbell/DoorWatcher')).DoorWatcher);
export const HouseRequests = later(async () => (await import('./requests/HouseRequests')).HouseRequests);

export async function forgetHa(): Promise<void> {
  if (HA_SUPPORTED) await (await import('./link/link')).forgetHa();
}

export const sayOnSpeakers: typeof speakers.sayOnSpeakers = async (...args) => {
  if (HA_SUPPORTED) await (await import('./requests/sayOnSpeakers')).sayOnSpeakers(...args);
};

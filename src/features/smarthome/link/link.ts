import { useEffect, useSyncExternalStore } from 'react';
import { HA_SUPPORTED } from '@/native/haSupport';
import { secureStore } from '@/native/secureStore';
import { createDeviceLink, type HaConfig } from './deviceLink';

const link = createDeviceLink(secureStore);

export const loadHa = link.load;
export const saveHa = link.save;
export const forgetHa = link.forget;

/** This device's link, following every save and forget: undefined while not known yet, null when there is none. */
export function useDeviceHa(householdId: string): HaConfig | null | undefined {
  useEffect(() => void loadHa(householdId), [householdId]);
  return useSyncExternalStore(link.onChange, () => (HA_SUPPORTED ? link.peek(householdId) : null));
}

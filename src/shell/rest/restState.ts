import { useEffect } from 'react';
import { create } from 'zustand';
import type { MeRecord } from '@/foundation/session/records';
import { current, onHouseholdLeft } from '@/foundation/session/session';

// Neither is saved: the app starts awake and unlocked.
export const useManualSleep = create(() => false);
export const useScreenLocked = create(() => false);

export const sleepNow = () => useManualSleep.setState(true);
export const wakeFromManual = () => useManualSleep.setState(false);

export const lockApplies = (me: MeRecord): boolean => !!me.screenLock && me.role !== 'grownup';

/** Locks a kitchen screen whose household asks for that, unless a grown-up has the turn. */
export function lockScreen(): void {
  const { me } = current;
  if (me && lockApplies(me) && (me.shared || me.role === 'device')) useScreenLocked.setState(true);
}

/** Locks the screen while a cover is up, including when a grown-up's turn ends beneath the cover. */
export function useLockBeneath(me: MeRecord): void {
  const mayLock = lockApplies(me);
  useEffect(() => {
    if (mayLock) lockScreen();
  }, [mayLock]);
}

export const unlockScreen = () => useScreenLocked.setState(false);
export const screenLocked = useScreenLocked.getState;

onHouseholdLeft(() => {
  wakeFromManual();
  unlockScreen();
});

import { useEffect } from 'react';
import { create } from 'zustand';
import { isRecord, parseJson } from '@/foundation/json';
import { cancelPrompts } from '@/foundation/pins/kidPin';
import { idleBefore, idleMs } from '@/foundation/session/idle';
import type { MeRecord } from '@/foundation/session/records';
import { current, onHouseholdLeft } from '@/foundation/session/session';
import { secureStore } from '@/native/secureStore';

const CARRIED_KEY = 'orvo.rest';

/** How long a screen is left alone before it rests. */
export const NIGHT_IDLE_MS = 60_000;

// The app starts awake and unlocked, unless it restarted itself.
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

/**
 * Locks the screen while a cover is up, including when a grown-up's turn ends beneath the cover. PIN prompts would shine
 * through, and wait for whoever comes next.
 */
export function useLockBeneath(me: MeRecord): void {
  useEffect(cancelPrompts, []);
  const mayLock = lockApplies(me);
  useEffect(() => {
    if (mayLock) lockScreen();
  }, [mayLock]);
}

export const unlockScreen = () => useScreenLocked.setState(false);
export const screenLocked = useScreenLocked.getState;

/**
 * Call this before the app restarts itself, so that it comes back locked, asleep and left alone as it was. Otherwise an
 * update would open the lock, or light up the night. If it can't be noted, the update matters more.
 */
export async function carryRestOver(): Promise<void> {
  const alone = idleMs() >= NIGHT_IDLE_MS;
  const rest = { locked: screenLocked(), asleep: useManualSleep.getState(), alone };
  await secureStore.set(CARRIED_KEY, JSON.stringify(rest)).catch(() => undefined);
}

/** At the app's start. The note counts once: somebody who starts the app again by hand opens the lock. */
export async function takeUpRest(): Promise<void> {
  const rest = parseJson(await secureStore.get(CARRIED_KEY).catch(() => null));
  if (!isRecord(rest)) return;
  if (rest.locked) useScreenLocked.setState(true);
  if (rest.asleep) sleepNow();
  if (rest.alone) idleBefore(NIGHT_IDLE_MS);
  await secureStore.remove(CARRIED_KEY).catch(() => undefined);
}

onHouseholdLeft(() => {
  wakeFromManual();
  unlockScreen();
});

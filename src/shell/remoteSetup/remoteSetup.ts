import { useEffect } from 'react';
import { useStore } from 'zustand';
import { lastClockFix, now, onClockFix } from '@/foundation/clock/clock';
import type { ReportedSetup } from '@/kits/family/deviceRecords';
import { onForeground } from '@/native/foreground';
import { OrvoDevice } from '@/native/orvoDevice';
import { secureStore } from '@/native/secureStore';
import { reportSetup } from './calls';
import { createSetupWindow, type SetupStatus } from './setupWindow';

function report({ owner, adb, until }: SetupStatus): void {
  const setup: ReportedSetup = {
    owner,
    adb,
    until: until === null ? null : new Date(until).toISOString(),
    clock: lastClockFix() ?? undefined,
  };
  // If this fails, the next event reports again.
  reportSetup(setup).catch(() => undefined);
}

const door = createSetupWindow({ frame: OrvoDevice, secureStore, now, onForeground, report });

export const { isOwner, openRemoteSetup, closeRemoteSetup, releaseOwner, runSetupCommand } = door;

export function useSetupState(): SetupStatus {
  return useStore(door.status);
}

/** Keeps remote setup closed outside its window. Mounted once, for the whole run. */
export function useRemoteSetup(shared: boolean): void {
  useEffect(() => door.watch(), []);
  useEffect(() => onClockFix(() => door.reportStatus()), []);
  useEffect(() => void door.setReporting(shared), [shared]);
}

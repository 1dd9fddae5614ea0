import { useStore } from 'zustand';
import { onForeground } from '@/native/foreground';
import { OrvoDevice } from '@/native/orvoDevice';
import { textFiles } from '@/native/textFiles';
import { setFamilyTime } from './familyTime';
import { createClock } from './trustedClock';

/** The app's one idea of the time. Read `now()`, never the device's clock. */
export const clock = createClock({ frame: OrvoDevice, files: textFiles, onForeground });

export const {
  now,
  mono,
  throughSleep,
  noteServerDate,
  clockSuspect,
  fixDeviceTz,
  lastClockFix,
  onClockFix,
  onCorrection,
  onClockJump,
  clockJumped,
} = clock;

export function startClock(): void {
  setFamilyTime(now);
  void clock.start();
}

/** Settles when the time saved by the last run has been restored. */
export const timeReady = clock.start;

/** True while the time is only known to be no earlier than the last save. */
export function useClockUnsure(): boolean {
  return useStore(clock.unsure);
}

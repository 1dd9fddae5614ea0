import type { OrvoDeviceModule } from '@/native/orvoDevice.types';

/** A direct answer of the frame module; a call that fails counts as one that isn't offered. */
export function askFrame<T>(call: () => T): T | undefined {
  try {
    return call();
  } catch {
    return undefined;
  }
}

/** Whether the app may set the time, switch debugging, install silently and give the device up. */
export function ownsDevice(frame: OrvoDeviceModule | null): boolean {
  return askFrame(() => frame?.isDeviceOwner?.()) === true;
}

import { OrvoDevice } from '@/native/orvoDevice';
import { askFrame } from './frameDevice';

export function canSetVolume(): boolean {
  return OrvoDevice?.setVolume !== undefined;
}

/** The music volume from 0 to 1, or null where it can't be read. */
export function deviceVolume(): number | null {
  return askFrame(() => OrvoDevice?.volume?.('music')) ?? null;
}

export function setDeviceVolume(level: number): boolean {
  return askFrame(() => OrvoDevice?.setVolume?.('music', level)) ?? false;
}

/** Raises the music volume to `level` if it is lower. Returns the function that sets it back. */
export function louder(level: number): () => void {
  const before = deviceVolume();
  const raised = before !== null && before < level && setDeviceVolume(level);
  return () => {
    if (raised) setDeviceVolume(before);
  };
}

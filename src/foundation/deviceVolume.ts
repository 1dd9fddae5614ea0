import { OrvoDevice } from '@/native/orvoDevice';
import { secureStore } from '@/native/secureStore';
import { workQueue } from '@/native/workQueue';
import { askFrame } from './frameDevice';

const OWN_KEY = 'orvo.volume';

const onlyForRestarts = () => {
  // Without the note, only a restart at the wrong moment leaves the volume raised.
};

/** The music volume from 0 to 1, or null where it can't be read. */
export function deviceVolume(): number | null {
  return askFrame(() => OrvoDevice?.volume?.('music')) ?? null;
}

export function setDeviceVolume(level: number): boolean {
  return askFrame(() => OrvoDevice?.setVolume?.('music', level)) ?? false;
}

/** Tried with the level that there is, since a device whose volume is fixed has the call too, and refuses. */
export function canSetVolume(): boolean {
  const level = deviceVolume();
  return level !== null && setDeviceVolume(level);
}

/** The levels that callers of `louder` ask for now. */
const asked = new Set<{ level: number }>();
/** The family's own volume while the device is louder. It is kept on the device too, since the app may restart. */
let own: number | null = null;
const inOrder = workQueue();

function settle(): void {
  const base = own ?? deviceVolume();
  if (base === null) return;
  const level = Math.max(base, ...Array.from(asked, (request) => request.level));
  if (level > base && own === null) {
    own = base;
    inOrder(() => secureStore.set(OWN_KEY, String(base))).catch(onlyForRestarts);
  }
  if (own !== null) setDeviceVolume(level);
  if (level === base && own !== null) {
    own = null;
    inOrder(() => secureStore.remove(OWN_KEY)).catch(onlyForRestarts);
  }
}

/**
 * Raises the music volume to `level` if it is lower. Returns the function that ends this. The family's own volume is
 * back when nobody asks for more.
 */
export function louder(level: number): () => void {
  const request = { level };
  asked.add(request);
  settle();
  return () => {
    if (asked.delete(request)) settle();
  };
}

/** At the app's start: the last run may have ended while the volume was raised. */
export async function restoreVolume(): Promise<void> {
  const kept = await inOrder(() => secureStore.get(OWN_KEY)).catch(() => null);
  if (kept === null) return;
  own = Number(kept);
  settle();
}

import { secureStore } from '@/native/secureStore';

/** An open pairing request, kept so that a frame that restarts goes on waiting for the same one. */
export interface PairingWait {
  id: string;
  /** Proves that the request is this device's own; never shown. */
  secret: string;
  word: string;
  name: string;
  until: number;
  /** When the whole wait began; a replacement request inherits it. */
  since: number;
  /** Only a frame or kitchen screen returns to the pairing screen at start. */
  frame: boolean;
}

const KEY = 'orvo.pairwait';

export async function loadWaiting(): Promise<PairingWait | null> {
  try {
    const wait = JSON.parse((await secureStore.get(KEY)) ?? 'null') as PairingWait | null;
    return wait && [wait.id, wait.secret, wait.word].every((text) => typeof text === 'string') ? wait : null;
  } catch {
    // An unreadable record is as good as none.
    return null;
  }
}

export async function saveWaiting(wait: PairingWait): Promise<void> {
  await secureStore.set(KEY, JSON.stringify(wait)).catch(() => {
    // Pairing goes on; only a restart would need a new request.
  });
}

export async function clearWaiting(): Promise<void> {
  await secureStore.remove(KEY).catch(() => {
    // If this fails, the next session record clears it.
  });
}

import type { SecureStore } from '@/native/secureStore.types';

const PIN_KEY = 'orvo.kioskpin';
export const PIN_DIGITS = { min: 4, max: 8 };
const MOST_TRIES = 5;
export const LOCK_OUT_MS = 300_000;

type PinVerdict = 'ok' | 'wrong' | 'lockedOut';

interface Ports {
  store: Pick<SecureStore, 'get' | 'set'>;
  now(): number;
  /** Used until a PIN is stored. With neither, no PIN matches. */
  initialPin: string | undefined;
}

/** The screen's own PIN, and the one count of wrong tries at it. */
export function createPinGuard({ store, now, initialPin }: Ports) {
  let wrongTries = 0;
  let lockedUntil = 0;

  async function pinInForce() {
    // A store that can't be read counts as empty.
    return (await store.get(PIN_KEY).catch(() => null)) || initialPin;
  }

  async function tryPin(pin: string): Promise<PinVerdict> {
    if (now() < lockedUntil) return 'lockedOut';
    const right = await pinInForce();
    if (right && pin === right) {
      wrongTries = 0;
      return 'ok';
    }
    if (++wrongTries < MOST_TRIES) return 'wrong';
    wrongTries = 0;
    lockedUntil = now() + LOCK_OUT_MS;
    return 'lockedOut';
  }

  return { tryPin, savePin: (pin: string) => store.set(PIN_KEY, pin) };
}

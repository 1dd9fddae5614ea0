import { isRecord, parseJson } from '@/foundation/json';
import type { SecureStore } from '@/native/secureStore.types';

const PIN_KEY = 'orvo.kioskpin';
const TRIES_KEY = 'orvo.kioskpin.tries';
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

interface Tries {
  wrong: number;
  lockedUntil: number;
}

const NO_TRIES: Tries = { wrong: 0, lockedUntil: 0 };

/** The screen's own PIN, and the one count of wrong tries at it, which outlives a restart. */
export function createPinGuard({ store, now, initialPin }: Ports) {
  let loading: Promise<Tries> | undefined;

  async function loadTries(): Promise<Tries> {
    const saved = parseJson(await store.get(TRIES_KEY).catch(() => null));
    return { ...NO_TRIES, ...(isRecord(saved) && saved) };
  }

  async function note(tries: Tries, change: Tries) {
    Object.assign(tries, change);
    await store.set(TRIES_KEY, JSON.stringify(tries)).catch(() => {
      // This run still counts.
    });
  }

  async function pinInForce() {
    // A store that can't be read counts as empty.
    return (await store.get(PIN_KEY).catch(() => null)) || initialPin;
  }

  async function tryPin(pin: string): Promise<PinVerdict> {
    const tries = await (loading ??= loadTries());
    const right = await pinInForce();
    // The clock may have gone back since, as when a frame without internet is unplugged. Then the lock begins again.
    const latest = now() + LOCK_OUT_MS;
    if (tries.lockedUntil > latest) await note(tries, { ...tries, lockedUntil: latest });
    if (now() < tries.lockedUntil) return 'lockedOut';
    if (right && pin === right) {
      if (tries.wrong > 0) await note(tries, NO_TRIES);
      return 'ok';
    }
    if (tries.wrong + 1 < MOST_TRIES) {
      await note(tries, { wrong: tries.wrong + 1, lockedUntil: 0 });
      return 'wrong';
    }
    await note(tries, { wrong: 0, lockedUntil: now() + LOCK_OUT_MS });
    return 'lockedOut';
  }

  return { tryPin, savePin: (pin: string) => store.set(PIN_KEY, pin) };
}

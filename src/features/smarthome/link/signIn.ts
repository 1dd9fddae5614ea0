import { sha256Hex } from '@/foundation/crypto/sha256';
import { parseJson } from '@/foundation/json';
import { openUrl } from '@/foundation/ui/openUrl';
import { randomBytes } from '@/native/random';
import { secureStore } from '@/native/secureStore';
import { HaError } from '../client/errors';
import { authorizeUrl, callbackCode, exchangeCode, type ReturnParams } from '../client/oauth';
import { LINK_KEYS } from './deviceLink';
import { loadHa, saveHa } from './link';

/** Stored, because the system may end the app while the browser is in front. */
interface HaSignInPending {
  url: string;
  state: string;
  at: number;
  /** The household for which it was started. */
  hh: string;
}

const PENDING_LIFE_MS = 900_000;
const STATE_BYTES = 24;

/** Opens Home Assistant's own sign-in page, which comes back through `/ha-auth`. */
export async function startHaSignIn(url: string, householdId: string): Promise<void> {
  const pending: HaSignInPending = { url, state: randomState(), at: Date.now(), hh: householdId };
  await secureStore.set(LINK_KEYS.pending, JSON.stringify(pending));
  if (!(await openUrl(authorizeUrl(url, pending.state)))) {
    throw new HaError('bad', 'This device has no browser to open the sign-in page. Paste a key instead.');
  }
}

export async function finishHaSignIn(params: ReturnParams, householdId?: string): Promise<void> {
  // A record that cannot be read is no record.
  const stored = await secureStore.get(LINK_KEYS.pending).catch(() => null);
  const pending = parseJson(stored) as HaSignInPending | null;
  if (
    !pending?.state ||
    Date.now() - pending.at > PENDING_LIFE_MS ||
    (householdId && householdId !== pending.hh)
  ) {
    throw new HaError('bad', 'That sign-in didn’t start here, or it took too long. Try again from settings.');
  }
  const code = callbackCode(params, pending.state);
  // Left behind, it is harmless: Home Assistant takes a code only once.
  await secureStore.remove(LINK_KEYS.pending).catch(() => {});
  const oauth = await exchangeCode(pending.url, code);
  const current = await loadHa(pending.hh);
  const hide = current?.url === pending.url ? current.hide : [];
  await saveHa({ url: pending.url, token: '', oauth, hide }, pending.hh);
}

function randomState(): string {
  try {
    return Array.from(randomBytes(STATE_BYTES), (byte) => byte.toString(16).padStart(2, '0')).join('');
  } catch {
    // No secure generator on this device.
    const seed = [Date.now(), globalThis.performance?.now() ?? 0, ...Array.from({ length: 8 }, Math.random)];
    return sha256Hex(seed.join('|')).slice(0, STATE_BYTES * 2);
  }
}

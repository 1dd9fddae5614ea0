import { isOffline } from '@/foundation/offline/offline';
import { api } from '@/foundation/server/api';
import { isGrownupWithPin, PEOPLE_PATH, type PeopleAnswer } from '@/foundation/session/people';
import type { Person } from '@/foundation/session/records';
import { orvoPinOk } from '../kiosk/screenPin';
import { sendUnlockPin } from './calls';

export interface KeyHolders {
  /** Those with a PIN. */
  grownups: Person[];
  /** The server said so just now. Neither a failure nor a saved copy proves that nobody has a PIN. */
  sure: boolean;
}

/** Who can open a locked screen. Never fails. */
export async function loadKeyHolders(): Promise<KeyHolders> {
  const wasOnline = !isOffline();
  try {
    const { people } = await api<PeopleAnswer>(PEOPLE_PATH);
    const grownups = people.filter(isGrownupWithPin);
    return { grownups, sure: wasOnline && !isOffline() };
  } catch {
    return { grownups: [], sure: false };
  }
}

/**
 * Accepts the grown-up's own PIN or the screen PIN, and otherwise throws the server call's error. The screen PIN is
 * checked at most once, since every miss counts towards its lock-out.
 */
export async function checkUnlockPin(personId: string, pin: string): Promise<void> {
  const offline = isOffline();
  if (offline && (await orvoPinOk(pin))) return;
  try {
    await sendUnlockPin(personId, pin);
  } catch (failure) {
    if (offline || !(await orvoPinOk(pin))) throw failure;
  }
}

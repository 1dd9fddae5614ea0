import { haRest } from '../client/rest';
import { loadHa } from '../link/link';
import { loadPolicy } from '../policy/calls';
import { announceCalls } from './announceCalls';

/**
 * Says a broadcast on the speakers that the family chose. `claim` asks the server whether this screen is the
 * one to do it; a screen that can't make the house speak never asks, so that another one may. Never fails.
 */
export async function sayOnSpeakers(
  householdId: string,
  text: string,
  claim: () => Promise<boolean>,
): Promise<void> {
  try {
    const cfg = await loadHa(householdId);
    if (!cfg) return;
    const { announce } = await loadPolicy();
    if (!announce || announce.mode === 'none') return;
    const rest = haRest(cfg);
    // Also where the calls need no states: reading them proves that the house is in reach and takes the key.
    const calls = announceCalls(householdId, announce, text, await rest.states());
    if (!calls.length || !(await claim())) return;
    for (const { domain, service, data } of calls) await rest.call(domain, service, data);
  } catch {
    // If the speakers fail, the broadcast is still on the screens.
  }
}

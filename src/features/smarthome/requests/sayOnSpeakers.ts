import { haRest } from '../client/rest';
import { loadHa } from '../link/link';
import { loadPolicy } from '../policy/calls';
import { announceCalls } from './announceCalls';

/**
 * Says a broadcast on the speakers that the family chose. `claim` asks the server whether this screen is the
 * one to do it; a screen without a link never asks. Never fails.
 */
export async function sayOnSpeakers(
  householdId: string,
  text: string,
  claim: () => Promise<boolean>,
): Promise<void> {
  try {
    const cfg = await loadHa(householdId);
    if (!cfg || !(await claim())) return;
    const { announce } = await loadPolicy();
    if (!announce || announce.mode === 'none') return;
    const rest = haRest(cfg);
    const entityIds = (await rest.states()).map((entity) => entity.entity_id);
    for (const { domain, service, data } of announceCalls(householdId, announce, text, entityIds)) {
      await rest.call(domain, service, data);
    }
  } catch {
    // If the speakers fail, the broadcast is still on the screens.
  }
}

import { byHand } from '@/foundation/server/byHand';
import { messageOf } from '@/foundation/server/errors';
import { toastFor } from '@/foundation/ui/overlay/toast';

export const toast = toastFor(2600);

/** Does the work and toasts its failure. Never throws: returns whether it went through. */
export async function orToast(work: () => unknown): Promise<boolean> {
  try {
    await byHand(work);
    return true;
  } catch (failure) {
    toast(messageOf(failure));
    return false;
  }
}

import { create } from 'zustand';
import { byHand } from '@/foundation/server/byHand';
import { messageOf } from '@/foundation/server/errors';
import { onHouseholdLeft } from '@/foundation/session/session';

const PLAIN_MS = 2600;
const WITH_ACTION_MS = 8000;

export interface ToastAction {
  label: string;
  run: () => unknown;
}

export const useToastSlot = create<{ text: string; action?: ToastAction } | null>(() => null);

/** The time runs here and not in a view, so that a toast outlasts a change of screen. */
let hideTimer: ReturnType<typeof setTimeout> | undefined;

export function hideToast(): void {
  clearTimeout(hideTimer);
  useToastSlot.setState(null, true);
}

onHouseholdLeft(hideToast);

/** Shows the one dinner toast, in place of any that is showing. */
export function toast(text: string, action?: ToastAction): void {
  clearTimeout(hideTimer);
  hideTimer = setTimeout(hideToast, action ? WITH_ACTION_MS : PLAIN_MS);
  useToastSlot.setState({ text, action }, true);
}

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

/** A toast with "Undo". An undo that fails says why. */
export function undoToast(text: string, undo: () => unknown): void {
  toast(text, { label: 'Undo', run: () => orToast(undo) });
}

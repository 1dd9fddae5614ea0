import { confirm } from '@/foundation/ui/overlay/confirm';

/** A question that stays until "Cancel" or "Yes" is pressed. */
export function ask(question: string, message?: string): Promise<boolean> {
  return confirm({ title: question, message, dismissable: false });
}

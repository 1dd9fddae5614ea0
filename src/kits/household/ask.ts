import { confirm } from '@/foundation/ui/overlay/confirm';

/** Asks before something is taken away. Any way of closing the dialog but the yes button answers false. */
export function ask(question: string, yes?: string): Promise<boolean> {
  return confirm({ title: question, yes, destructive: true });
}

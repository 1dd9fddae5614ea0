import { router } from 'expo-router';
import { draftWaits } from '@/foundation/ui/edit/useUnsaved';

/**
 * Brings a screen to the top. It is moved there from any earlier place in the stack, so that the stack can't grow on
 * a device that runs for months. While a draft waits for its writer, a new one opens instead, as nobody else could use
 * that on which it was written.
 */
export function showScreen(route: string): void {
  if (draftWaits()) router.push(route);
  else router.navigate(route, { dangerouslySingular: true });
}

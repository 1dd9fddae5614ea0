import { router } from 'expo-router';
import { current } from '@/foundation/session/session';

/**
 * Closes the screens above the home screen. Going by way of the start route would put a second home screen on
 * the stack at every press, and a kitchen screen is never restarted.
 */
export function goHome(): void {
  // A page that was opened by its address has no home screen beneath it, and makes way for one.
  if (router.canDismiss()) router.dismissAll();
  router.dismissTo(current.me ? '/home' : '/');
}

/** One screen back, or to `route` from a page that was opened without history. */
export function goBackOr(route: string): void {
  if (router.canGoBack()) router.back();
  else router.replace(route);
}

export const goBack = (): void => goBackOr('/');

/** Makes this route the only one on the stack, as after signing in or out. */
export function startOver(route: string): void {
  if (router.canDismiss()) router.dismissAll();
  router.replace(route);
}

import { router } from 'expo-router';

/** Closes every screen above the start route, which sends a signed-in device on to the home screen. */
export function goHome(): void {
  if (router.canDismiss()) router.dismissAll();
  router.replace('/');
}

/** One screen back, or home from a page that was opened without history. */
export function goBack(): void {
  if (router.canGoBack()) router.back();
  else router.replace('/');
}

import { router } from 'expo-router';
import { current, lockedNow } from '@/foundation/session/session';
import { isWebPage, openUrl } from '@/foundation/ui/openUrl';
import { hasWebView } from '@/native/hasWebView';
import { askGrownup } from './askGrownup';

export const LINKS_LOCKED = 'Kid lock is on: a grown-up opens outside links.';

/**
 * Does what leads out of the app, such as sharing, or opening a file in another app. Under kid lock it only asks for a
 * grown-up, in whose turn the next tap works.
 */
export function leaveApp<T>(go: () => T, refusal = 'Kid lock is on: a grown-up opens other apps.') {
  if (!lockedNow()) return go();
  askGrownup(refusal);
  return undefined;
}

/** Opens a link that leads out of the app. A kitchen screen stays in the app where it can. */
export function openOutside(url: string): void {
  leaveApp(() => {
    if (current.me?.shared && isWebPage(url) && hasWebView())
      router.push({ pathname: '/web', params: { url } });
    else void openUrl(url);
  }, LINKS_LOCKED);
}

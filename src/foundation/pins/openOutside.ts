import { router } from 'expo-router';
import { current, lockedNow } from '@/foundation/session/session';
import { isWebPage, openUrl } from '@/foundation/ui/openUrl';
import { hasWebView } from '@/native/hasWebView';
import { askGrownup } from './askGrownup';

/** Opens a link that leads out of the app. A kitchen screen stays in the app where it can. */
export function openOutside(url: string): void {
  if (lockedNow()) askGrownup('Kid lock is on: a grown-up opens outside links.');
  else if (current.me?.shared && isWebPage(url) && hasWebView())
    router.push({ pathname: '/web', params: { url } });
  else void openUrl(url);
}

import type { Unsubscribe } from '@/foundation/signal';
import { onForeground } from '@/native/foreground';
import type { NavigationBar } from '@/native/navigationBar.types';

export const HIDE_AGAIN_MS = 2500;

/** Keeps the navigation bar out of sight until the returned function gives it back. */
export function keepBarHidden(bar: NavigationBar): Unsubscribe {
  const hide = () => bar.setHidden(true);
  let hideAgain: ReturnType<typeof setTimeout> | undefined;

  hide();
  const stopForeground = onForeground(hide);
  const stopShown = bar.onShown(() => {
    clearTimeout(hideAgain);
    hideAgain = setTimeout(hide, HIDE_AGAIN_MS);
  });

  return () => {
    stopForeground();
    stopShown();
    clearTimeout(hideAgain);
    bar.setHidden(false);
  };
}

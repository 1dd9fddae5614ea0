import { warningsEnd } from './closingWarnings.web';
import type { KeepAddress, OnBack, WarnBeforeClosing, WatchHistory } from './back.types';

export const onBack: OnBack = (listener) => {
  const listening = new AbortController();
  const { signal } = listening;

  // Captured, because text boxes keep their key presses to themselves.
  const onKey = (event: KeyboardEvent) => {
    // The Escape that drops a half-written Japanese word has the code 229.
    if (event.key === 'Escape' && event.keyCode !== 229 && listener('escape')) event.preventDefault();
  };
  window.addEventListener('keydown', onKey, { signal, capture: true });

  // Only the Navigation API tells the person's Back from the router's own, and can call it off.
  const onNavigate = (event: NavigateEvent) => {
    const backwards = event.destination.index < (window.navigation.currentEntry?.index ?? 0);
    const byPerson = event.navigationType === 'traverse' && event.userInitiated;
    if (byPerson && backwards && event.cancelable && listener('history')) event.preventDefault();
  };
  window.navigation?.addEventListener('navigate', onNavigate, { signal });

  return () => listening.abort();
};

export const warnBeforeClosing: WarnBeforeClosing = () => {
  const object = (event: Event) => event.preventDefault();
  window.addEventListener('beforeunload', object, { signal: warningsEnd() });
  return () => window.removeEventListener('beforeunload', object);
};

const steps = new Set<(event: PopStateEvent) => void>();

/** The window's listeners are called in the order they came, captured or not, so ours must come first. */
export const watchHistory: WatchHistory = () =>
  window.addEventListener('popstate', (event) => steps.forEach((onStep) => onStep(event)));

export const keepAddress: KeepAddress = (path, onUndone) => {
  const entry = () => ({ state: history.state as unknown, address: location.href });
  let kept = entry();

  const onStep = (event: PopStateEvent) => {
    // The router's own step, on coming back to this screen.
    if ([path, encodeURI(path)].includes(location.pathname)) {
      kept = entry();
      return;
    }
    // The router would drop the screen without asking.
    event.stopImmediatePropagation();
    history.pushState(kept.state, '', kept.address);
    onUndone();
  };
  steps.add(onStep);
  return () => steps.delete(onStep);
};

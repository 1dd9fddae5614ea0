import type { OnBack, WarnBeforeClosing } from './back.types';

export const onBack: OnBack = (listener) => {
  const listening = new AbortController();
  const { signal } = listening;

  // Captured, because text boxes keep their key presses to themselves.
  const onKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && listener('escape')) event.preventDefault();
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
  window.addEventListener('beforeunload', object);
  return () => window.removeEventListener('beforeunload', object);
};

import type { KeepAwake } from './keepAwake.types';

export const keepAwake: KeepAwake = () => {
  let lock: Promise<WakeLockSentinel | undefined> | undefined;
  // The browser drops the lock whenever the page is hidden.
  const take = () => {
    if (document.hidden || !('wakeLock' in navigator)) return;
    // The browser refuses on a low battery, and then the screen may dim.
    lock = navigator.wakeLock.request('screen').catch(() => undefined);
  };
  take();
  document.addEventListener('visibilitychange', take);
  return () => {
    document.removeEventListener('visibilitychange', take);
    void lock?.then((held) => held?.release());
  };
};

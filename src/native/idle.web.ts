import type { WhenIdle } from './idle.types';

/** A background task gives way to painting and to taps. Safari has no scheduler. */
export const whenIdle: WhenIdle = () =>
  'scheduler' in globalThis
    ? scheduler.postTask(() => {}, { priority: 'background' })
    : new Promise((resolve) => setTimeout(resolve));

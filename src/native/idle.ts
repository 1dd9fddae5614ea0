import type { WhenIdle } from './idle.types';

/** The app's views are drawn on another thread, so it is enough to let React hand them over. */
export const whenIdle: WhenIdle = () => new Promise((resolve) => setTimeout(resolve));

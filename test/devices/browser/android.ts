import type { AndroidState } from './simulatedAndroid';

declare global {
  /** Set by a journey before the app loads, to give the page Android's facilities. */
  var pretendAndroid: AndroidState | undefined;
}

export const android = globalThis.pretendAndroid;

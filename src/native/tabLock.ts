import type { OneTabAtATime } from './tabLock.types';

/** An app runs only once. */
export const oneTabAtATime: OneTabAtATime = (_name, work) => work();

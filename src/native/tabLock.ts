import type { NoTabIsAt, OneTabAtATime } from './tabLock.types';

/** A native app has no other tabs. */
export const oneTabAtATime: OneTabAtATime = (_name, work) => work();
export const noTabIsAt: NoTabIsAt = async () => true;

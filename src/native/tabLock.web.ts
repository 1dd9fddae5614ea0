import type { OneTabAtATime } from './tabLock.types';

/** Pages on plain HTTP have no locks. */
export const oneTabAtATime: OneTabAtATime = async (name, work) =>
  globalThis.navigator?.locks ? navigator.locks.request(name, work) : work();

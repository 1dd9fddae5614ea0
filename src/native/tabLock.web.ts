import type { NoTabIsAt, OneTabAtATime } from './tabLock.types';

/** Pages on plain HTTP have no locks. */
export const oneTabAtATime: OneTabAtATime = async (name, work) =>
  globalThis.navigator?.locks ? navigator.locks.request(name, work) : work();

export const noTabIsAt: NoTabIsAt = (name) =>
  navigator.locks.request(name, { ifAvailable: true }, async (lock) => lock !== null);

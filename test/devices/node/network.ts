import type { Network } from '@/native/network.types';

/** Reaches nothing until a test plugs a server in. */
export const network: Network = {
  address: () => 'http://family.test',
  fetch: () => Promise.reject(new TypeError('Network request failed')),
};

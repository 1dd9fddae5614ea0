import type { Network } from './network.types';

export const network: Network = {
  address: () => (process.env.EXPO_PUBLIC_SERVER_URL ?? '').replace(/\/+$/, ''),
  fetch: (url, init) => fetch(url, init),
};

import type { Network } from './network.types';

export const network: Network = {
  address: () => new URL(process.env.EXPO_PUBLIC_SERVER_URL || '/', location.origin).href.replace(/\/+$/, ''),
  fetch: (url, init) => fetch(url, init),
};

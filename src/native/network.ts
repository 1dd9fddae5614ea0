import type { Network } from './network.types';

export const network: Network = {
  address: () => (process.env.EXPO_PUBLIC_SERVER_URL ?? '').replace(/\/+$/, ''),
  fetch(url, init) {
    if (init.cache !== 'no-store') return fetch(url, init);
    // Expo's fetch drops `cache`. The device's own HTTP cache heeds the header.
    const headers = new Headers(init.headers);
    headers.set('Cache-Control', 'no-cache, no-store');
    return fetch(url, { ...init, headers });
  },
};

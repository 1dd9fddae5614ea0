import type { CacheFiles } from './cacheFiles.types';

export const cacheFiles: CacheFiles = {
  download: () => Promise.reject(new Error('A browser has no cache folder.')),
  remove: () => Promise.resolve(),
};

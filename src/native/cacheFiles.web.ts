import type { CacheFiles } from './cacheFiles.types';

const noFolder = () => Promise.reject(new Error('A browser has no cache folder.'));

export const cacheFiles: CacheFiles = {
  download: noFolder,
  find: () => Promise.resolve(null),
  rename: noFolder,
  remove: () => Promise.resolve(),
};

import { cacheDirectory, deleteAsync, downloadAsync } from 'expo-file-system/legacy';
import type { CacheFiles } from './cacheFiles.types';

export const cacheFiles: CacheFiles = {
  async download(url, name) {
    const { status, uri } = await downloadAsync(url, `${cacheDirectory}${name}`);
    return { status, path: uri };
  },
  remove: (name) => deleteAsync(`${cacheDirectory}${name}`, { idempotent: true }),
};

import { cacheDirectory, deleteAsync, downloadAsync, getInfoAsync, moveAsync } from 'expo-file-system/legacy';
import type { CacheFiles } from './cacheFiles.types';

const pathOf = (name: string) => `${cacheDirectory}${name}`;

export const cacheFiles: CacheFiles = {
  async download(url, name) {
    const { status, uri } = await downloadAsync(url, pathOf(name));
    return { status, path: uri };
  },
  find: async (name) => ((await getInfoAsync(pathOf(name))).exists ? pathOf(name) : null),
  async rename(name, to) {
    await moveAsync({ from: pathOf(name), to: pathOf(to) });
    return pathOf(to);
  },
  remove: (name) => deleteAsync(pathOf(name), { idempotent: true }),
};

import { existsSync, statSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import type { CacheFiles } from '@/native/cacheFiles.types';

/** A phone's cache folder on this computer's disk, where the Node socket module can read it. */
export function nodeCacheFiles(
  folder: string,
  get: (url: string, init: RequestInit) => Promise<Response>,
): CacheFiles {
  return {
    async download(url, name, headers) {
      const answer = await get(url, { headers });
      const file = path.join(folder, name);
      await mkdir(path.dirname(file), { recursive: true });
      await writeFile(file, new Uint8Array(await answer.arrayBuffer()));
      return { status: answer.status, path: file };
    },
    names: () => readdir(folder),
    find: async (name) => (existsSync(path.join(folder, name)) ? path.join(folder, name) : null),
    writtenAt: async (name) => statSync(path.join(folder, name), { throwIfNoEntry: false })?.mtimeMs ?? null,
    readText: (name) => readFile(path.join(folder, name), 'utf8'),
    async rename(name, to) {
      await rename(path.join(folder, name), path.join(folder, to));
      return path.join(folder, to);
    },
    remove: (name) => rm(path.join(folder, name), { force: true, recursive: true }),
  };
}

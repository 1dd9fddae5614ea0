import { randomUUID } from 'node:crypto';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { nodeCacheFiles } from '../../../dev-server/frame/nodeCache';
import { network } from './network';

/** Made at the first download; a test that downloads removes it. */
export const cacheFolder = path.join(tmpdir(), `hobri-cache-${randomUUID()}`);
export const cacheFiles = nodeCacheFiles(cacheFolder, (url, init) => network.fetch(url, init));

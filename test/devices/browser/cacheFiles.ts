import type { CacheFiles } from '@/native/cacheFiles.types';
import { cacheFiles as inBrowser } from '@/native/cacheFiles.web';
import { bridged } from './bridge';

export const cacheFiles = bridged<CacheFiles>('cacheFiles') ?? inBrowser;

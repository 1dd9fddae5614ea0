import type { BrowserStorage } from './browserStorage.types';

export const browserStorage: BrowserStorage = { get: () => null, set() {} };

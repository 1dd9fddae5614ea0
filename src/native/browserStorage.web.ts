import type { BrowserStorage } from './browserStorage.types';

export const browserStorage: BrowserStorage = {
  get(key) {
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  },
  set(key, value) {
    try {
      localStorage.setItem(key, value);
    } catch {
      // Storage is full or switched off; what is kept here is only a convenience.
    }
  },
};

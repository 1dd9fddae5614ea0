import type { SecureStore } from '@/native/secureStore.types';

export function memorySecureStore(values = new Map<string, string>()): SecureStore {
  return {
    get: async (key) => values.get(key) ?? null,
    set: async (key, value) => void values.set(key, value),
    remove: async (key) => void values.delete(key),
  };
}

export const secureStore = memorySecureStore();

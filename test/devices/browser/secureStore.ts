import type { SecureStore } from '@/native/secureStore.types';
import { secureStore as browsers } from '../../../src/native/secureStore.web';

declare global {
  /** `npm run house` puts its link here, so that any browser starts out linked. */
  var presetSecrets: Record<string, string> | undefined;
}

export const secureStore: SecureStore = {
  ...browsers,
  get: async (name) => (await browsers.get(name)) ?? globalThis.presetSecrets?.[name] ?? null,
};

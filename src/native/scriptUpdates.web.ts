import type { ScriptUpdates } from './scriptUpdates.types';

/** The service worker brings a browser its new versions. */
export const scriptUpdates: ScriptUpdates | null = null;

import type { ScriptUpdates } from './scriptUpdates.types';
import type { WebPush } from './serviceWorker.types';

export function registerServiceWorker(): void {}

export function watchTaps(): void {}

export const siteUpdates: ScriptUpdates | null = null;

export const webPush: WebPush | null = null;

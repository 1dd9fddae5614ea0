import type { WebPush } from './serviceWorker.types';

export function registerServiceWorker(): void {}

export const webPush: WebPush | null = null;

import type { WebPush } from './serviceWorker.types';

const SCRIPT = '/sw.js';

/** Only a built site has the script, and only a secure origin may run it. */
const hasWorker =
  process.env.NODE_ENV === 'production' && typeof navigator === 'object' && 'serviceWorker' in navigator;

export function registerServiceWorker(): void {
  // Without the worker the site still works online.
  if (hasWorker) navigator.serviceWorker.register(SCRIPT).catch(() => undefined);
}

function bytesOf(base64url: string): Uint8Array<ArrayBuffer> {
  const base64 = base64url.replaceAll('-', '+').replaceAll('_', '/');
  const padded = base64.padEnd(Math.ceil(base64.length / 4) * 4, '=');
  return Uint8Array.from(atob(padded), (char) => char.charCodeAt(0));
}

const browserPush: WebPush = {
  async subscription() {
    const registration = await navigator.serviceWorker.getRegistration();
    return registration?.pushManager.getSubscription() ?? null;
  },
  askPermission: async () => (await Notification.requestPermission()) === 'granted',
  async subscribe(serverKey) {
    const workers = navigator.serviceWorker;
    if (!(await workers.getRegistration())) await workers.register(SCRIPT);
    const { pushManager } = await workers.ready;
    const existing = await pushManager.getSubscription();
    return (
      existing ?? pushManager.subscribe({ userVisibleOnly: true, applicationServerKey: bytesOf(serverKey) })
    );
  },
  onTap(listener) {
    const heard = ({ data }: MessageEvent<{ tapped?: unknown } | null>) => listener(data?.tapped);
    navigator.serviceWorker.addEventListener('message', heard);
    return () => navigator.serviceWorker.removeEventListener('message', heard);
  },
};

export const webPush: WebPush | null =
  hasWorker && 'PushManager' in window && 'Notification' in window ? browserPush : null;

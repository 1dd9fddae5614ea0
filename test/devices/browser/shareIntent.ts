import type { ShareIntentModule } from '@/native/shareIntent.types';

declare global {
  /** Set by a journey before the app loads: the share that starts it. */
  var waitingShare: string | null | undefined;
  /** Shares a text with the running app. */
  var shareWithApp: (text: string) => void;
}

const listeners = new Set<(share: { text: string }) => void>();

globalThis.shareWithApp = (text) => {
  globalThis.waitingShare = text;
  for (const listener of listeners) listener({ text });
};

export const ShareIntent: ShareIntentModule | null = {
  take() {
    const text = globalThis.waitingShare ?? null;
    globalThis.waitingShare = null;
    return text;
  },
  addListener(_event, listener) {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },
};

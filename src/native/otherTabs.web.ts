import type { OtherTabs } from './otherTabs.types';

let opened: BroadcastChannel | undefined;
/** One channel both sends and listens, so that a tab doesn't hear its own message. */
const channel = () => (opened ??= new BroadcastChannel('orvo-sign-in'));

export const otherTabs: OtherTabs = {
  tellSignInChanged: () => channel().postMessage(null),
  onSignInChanged(listener) {
    channel().addEventListener('message', listener);
    return () => channel().removeEventListener('message', listener);
  },
};

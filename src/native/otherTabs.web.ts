import type { OtherTabs } from './otherTabs.types';

let opened: BroadcastChannel | undefined;
/** One for both ways, since a channel does not hear itself. */
const channel = () => (opened ??= new BroadcastChannel('orvo-signed-out'));

export const otherTabs: OtherTabs = {
  tellSignedOut: () => channel().postMessage(null),
  onSignedOut(listener) {
    channel().addEventListener('message', listener);
    return () => channel().removeEventListener('message', listener);
  },
};

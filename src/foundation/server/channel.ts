import { signal } from '@/foundation/signal';
import type { ReleaseChannel } from './records';

function channelName(header: string | null): ReleaseChannel | null {
  return header === 'stable' || header === 'test' ? header : null;
}

/** The release channel that the server last announced for this household. */
export function createChannel() {
  let channel: ReleaseChannel | null = null;
  const changed = signal<[ReleaseChannel]>();

  return {
    channelNow: () => channel,
    onChannel: changed.on,
    noteChannel(header: string | null) {
      const named = channelName(header);
      if (!named || named === channel) return;
      channel = named;
      changed.emit(named);
    },
  };
}

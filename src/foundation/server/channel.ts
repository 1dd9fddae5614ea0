import { signal } from '@/foundation/signal';
import type { ReleaseChannel } from './records';

/** The release channel that the server last announced for this household. */
export function createChannel() {
  let channel: ReleaseChannel | null = null;
  const changed = signal<[ReleaseChannel]>();

  return {
    channelNow: () => channel,
    onChannel: changed.on,
    noteChannel(header: string | null) {
      if ((header !== 'stable' && header !== 'test') || header === channel) return;
      channel = header;
      changed.emit(header);
    },
  };
}

import { quietly } from '@/foundation/quietly';
import type { AudioPlayer } from '@/native/audio.types';

/** Plays a short sound from its start. */
export function replay(player: AudioPlayer): void {
  quietly(() => {
    // A player that can't rewind is still loading, so it is at its start anyway.
    player.rewind().catch(() => {});
    player.play();
  });
}

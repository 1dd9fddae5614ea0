import { quietly } from '@/foundation/quietly';
import { audio } from '@/native/audio';
import type { AudioPlayer, AudioSource } from '@/native/audio.types';

let modeSet = false;

/** A player that is heard even while the device is set to silent. */
export function makePlayer(source: AudioSource): AudioPlayer {
  if (!modeSet) {
    modeSet = true;
    audio.playInSilentMode().catch(() => {}); // Sound still plays on a device that isn't silenced.
  }
  return audio.createPlayer(source);
}

/** Plays a short sound from its start. */
export function replay(player: AudioPlayer): void {
  quietly(() => {
    // A player that can't rewind is still loading, so it is at its start anyway.
    player.rewind().catch(() => {});
    player.play();
  });
}

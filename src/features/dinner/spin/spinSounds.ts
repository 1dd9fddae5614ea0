import ding from '@assets/sounds/ding.wav';
import click from '@assets/sounds/wheel-click.wav';
import { quietly } from '@/foundation/quietly';
import { replay } from '@/kits/speech/players';
import { audio } from '@/native/audio';
import type { AudioPlayer } from '@/native/audio.types';

/** Clicks that come closer together than this blur into a buzz. */
const CLICK_GAP_SECONDS = 0.085;
/** The players take turns, so that a click doesn't cut off the one before. */
const CLICK_PLAYERS = 3;

let players: { clicks: AudioPlayer[]; ding: AudioPlayer } | undefined;
let turn = 0;
let pending: ReturnType<typeof setTimeout>[] = [];

function playAt(seconds: number, choose: () => AudioPlayer | undefined) {
  const play = () => {
    const player = choose();
    if (player) replay(player);
  };
  pending.push(setTimeout(play, seconds * 1000));
}

/** Schedules a whole spin's sounds: clicks at `times` and the ding at `total`, in seconds from now. */
export function spinSounds(times: number[], total: number): void {
  stopSpinSounds();
  quietly(() => {
    players ??= {
      clicks: Array.from({ length: CLICK_PLAYERS }, () => audio.createPlayer(click)),
      ding: audio.createPlayer(ding),
    };
  });
  if (!players) return;

  let last = -1;
  for (const time of times) {
    if (time - last < CLICK_GAP_SECONDS) continue;
    last = time;
    playAt(time, () => players?.clicks[turn++ % CLICK_PLAYERS]);
  }
  playAt(total, () => players?.ding);
}

export function stopSpinSounds(): void {
  pending.forEach(clearTimeout);
  pending = [];
}

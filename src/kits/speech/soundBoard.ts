import { createStore } from 'zustand/vanilla';
import { clamp } from '@/foundation/clamp';
import { quietly } from '@/foundation/quietly';
import type { AudioPlayer } from '@/native/audio.types';
import { replay } from './players';
import { ALARM_SOUNDS, alarmSoundKey, type SoundName } from './soundNames';

const RING_MAX_MS = 120_000;

interface Ring {
  file: SoundName;
  every: number;
  volume: number;
  repeat: ReturnType<typeof setInterval>;
  limit: ReturnType<typeof setTimeout>;
}

/** The built-in sounds. Each has its own player: a sound restarts itself, and never cuts off another. */
export function createSoundBoard(makePlayer: (name: SoundName) => AudioPlayer) {
  const players = new Map<SoundName, AudioPlayer>();
  /** A ring falls silent after two minutes, whether or not anybody has answered it. */
  const ringSounds = createStore(() => false);
  let ring: Ring | undefined;

  function player(name: SoundName): AudioPlayer {
    const made = players.get(name) ?? makePlayer(name);
    players.set(name, made);
    return made;
  }

  function play(name: SoundName, volume = 1) {
    quietly(() => {
      const sound = player(name);
      sound.volume = clamp(volume, 0, 1);
      replay(sound);
    });
  }

  const stop = (name: SoundName) => quietly(() => players.get(name)?.pause());
  const preload = (name: SoundName) => quietly(() => player(name));

  /**
   * Repeats a sound until `stopRing`, two minutes at most. A ring that is already on keeps its sound, but begins its
   * two minutes again, as loud as the louder of the two.
   */
  function startRing(newVolume = 1, sound?: string) {
    const { file, every } = ring ?? ALARM_SOUNDS[alarmSoundKey(sound)];
    const volume = Math.max(newVolume, ring?.volume ?? 0);
    clearInterval(ring?.repeat);
    clearTimeout(ring?.limit);
    play(file, volume);
    ring = {
      file,
      every,
      volume,
      repeat: setInterval(() => play(file, volume), every),
      limit: setTimeout(stopRing, RING_MAX_MS),
    };
    ringSounds.setState(true);
  }

  function stopRing() {
    if (!ring) return;
    clearInterval(ring.repeat);
    clearTimeout(ring.limit);
    stop(ring.file);
    ring = undefined;
    ringSounds.setState(false);
  }

  return { play, stop, preload, startRing, stopRing, ringSounds };
}

import { createStore } from 'zustand/vanilla';
import { clamp } from '@/foundation/clamp';
import { quietly } from '@/foundation/quietly';
import type { AudioPlayer, AudioPort } from '@/native/audio.types';
import type { BrowserStorage } from '@/native/browserStorage.types';
import type { Station } from './records';

export interface MusicState {
  /** The station that plays or is starting. */
  now: Station | null;
  buffering: boolean;
  error: string | null;
  volume: number;
}

const NOT_WORKING = 'That station isn’t working right now. Try another.';
const VOLUME_KEY = 'orvo.musicVolume';
const USUAL_VOLUME = 0.7;
const START_WITHIN = 20_000;
const STATUS_EVERY = 1000;

export function createRadio(audio: AudioPort, storage: BrowserStorage) {
  const stored = Number(storage.get(VOLUME_KEY));
  const state = createStore<MusicState>(() => ({
    now: null,
    buffering: false,
    error: null,
    volume: stored > 0 && stored <= 1 ? stored : USUAL_VOLUME,
  }));
  let player: AudioPlayer | undefined;
  let stopListening: (() => void) | undefined;
  let startCheck: ReturnType<typeof setTimeout> | undefined;

  function release() {
    clearTimeout(startCheck);
    quietly(() => stopListening?.());
    quietly(() => player?.pause());
    quietly(() => player?.release());
    player = stopListening = undefined;
  }

  function stopMusic() {
    release();
    state.setState({ now: null, buffering: false });
  }

  function fail() {
    release();
    state.setState({ now: null, buffering: false, error: NOT_WORKING });
  }

  function start(url: string) {
    audio.playInSilentMode().catch(() => {
      // The station still plays unless the device is set to silent.
    });
    const stream = audio.createPlayer(url, { statusEveryMs: STATUS_EVERY });
    const stillStarting = () => player === stream && state.getState().buffering;
    const askedAt = performance.now();
    player = stream;
    stream.volume = state.getState().volume;
    stopListening = stream.onStatus(({ playing, failed }) => {
      if (!stillStarting()) return;
      if (playing) state.setState({ buffering: false });
      else if (failed || performance.now() - askedAt > START_WITHIN) fail();
    });
    stream.play();
    startCheck = setTimeout(() => {
      if (stillStarting() && !stream.playing) fail();
    }, START_WITHIN);
  }

  /** Never throws: a station that won't start ends in `error`. */
  function playStation(station: Station) {
    release();
    state.setState({ now: station, buffering: true, error: null });
    try {
      start(station.url);
    } catch {
      fail();
    }
  }

  /** From 0.1 to 1, in tenths. */
  function setVolume(wanted: number) {
    const volume = Math.round(clamp(wanted, 0.1, 1) * 10) / 10;
    quietly(() => {
      if (player) player.volume = volume;
    });
    storage.set(VOLUME_KEY, String(volume));
    state.setState({ volume });
  }

  return {
    state,
    playStation,
    stopMusic,
    setVolume,
    clearMusicError: () => state.setState({ error: null }),
    musicPlaying: () => state.getState().now !== null,
  };
}

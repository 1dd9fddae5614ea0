import { createStore } from 'zustand/vanilla';
import { clamp } from '@/foundation/clamp';
import { quietly } from '@/foundation/quietly';
import type { AudioPlayer, AudioPort } from '@/native/audio.types';
import type { BrowserStorage } from '@/native/browserStorage.types';
import type { onForeground } from '@/native/foreground';
import type { Station } from './records';

export interface MusicState {
  /** The station that plays or is starting. */
  now: Station | null;
  buffering: boolean;
  /** Nothing is heard: somebody paused it on the locked phone, another app's sound did, or the stream broke off. */
  paused: boolean;
  error: string | null;
  volume: number;
}

const NOT_WORKING = 'That station isn’t working right now. Try another.';
const VOLUME_KEY = 'orvo.musicVolume';
const USUAL_VOLUME = 0.7;
/** How long a station may load, at its start or after a stall, before it counts as silent. */
const PATIENCE_MS = 20_000;
const STATUS_EVERY = 1000;

export function createRadio(audio: AudioPort, storage: BrowserStorage, onFront: typeof onForeground) {
  const stored = Number(storage.get(VOLUME_KEY));
  const state = createStore<MusicState>(() => ({
    now: null,
    buffering: false,
    paused: false,
    error: null,
    volume: stored > 0 && stored <= 1 ? stored : USUAL_VOLUME,
  }));
  let player: AudioPlayer | undefined;
  let stopListening: (() => void) | undefined;
  /** Runs while the station loads. */
  let patience: ReturnType<typeof setTimeout> | undefined;

  /** Where the phone refuses, the station plays all the same, but only until the phone locks. */
  const takeOver = (on: boolean) => audio.takeOver(on).catch(() => {});

  function endPatience() {
    clearTimeout(patience);
    patience = undefined;
  }

  function release() {
    endPatience();
    quietly(() => stopListening?.());
    quietly(() => player?.release());
    player = stopListening = undefined;
  }

  function stopMusic() {
    // A pause hands the sound back to other apps, so there is none between two stations.
    quietly(() => player?.pause());
    release();
    void takeOver(false);
    state.setState({ now: null, buffering: false, paused: false });
  }

  function fail() {
    stopMusic();
    state.setState({ error: NOT_WORKING });
  }

  async function start({ url, name }: Station) {
    const stream = audio.createPlayer(url, { statusEveryMs: STATUS_EVERY, title: name });
    player = stream;
    stream.volume = state.getState().volume;
    const stopStatus = stream.onStatus(({ playing, failed, paused }) => {
      if (playing) noteSound();
      else if (failed || (paused && !state.getState().buffering)) noteSilence();
      else patience ??= setTimeout(noteSilence, PATIENCE_MS);
    });
    // Another app may play by then, and our next short sound would stop it.
    const stopFront = onFront(() => state.getState().paused && void takeOver(false));
    stopListening = () => {
      stopStatus();
      stopFront();
    };
    patience = setTimeout(noteSilence, PATIENCE_MS);
    await takeOver(true);
    if (player === stream) stream.play();
  }

  /** Status reports come every second, and most tell nothing new. */
  function noteSound() {
    endPatience();
    const { buffering, paused } = state.getState();
    if (buffering || paused) state.setState({ buffering: false, paused: false });
    if (paused) void takeOver(true);
  }

  /** A station that never started has failed. One that broke off may come back, but must hold nothing up. */
  function noteSilence() {
    const { buffering, paused } = state.getState();
    if (buffering) fail();
    else if (!paused) state.setState({ paused: true });
  }

  /** Never throws: a station that won't start ends in `error`. */
  function playStation(station: Station) {
    release();
    state.setState({ now: station, buffering: true, paused: false, error: null });
    start(station).catch(fail);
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
    musicPlaying: () => state.getState().now !== null && !state.getState().paused,
  };
}

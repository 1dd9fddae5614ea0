import { signal } from '@/foundation/signal';
import type { AudioPlayer, AudioPort, AudioSource, AudioStatus } from '@/native/audio.types';

/** A player that makes no sound and reports only when a test calls `report`. */
class PretendPlayer implements AudioPlayer {
  playing = false;
  currentTime = 0;
  duration = 0;
  volume = 1;
  released = false;
  /** The source at every `play`, oldest first. */
  readonly played: AudioSource[] = [];
  private readonly status = signal<[AudioStatus]>();
  readonly onStatus = this.status.on;

  constructor(public source: AudioSource) {}

  play() {
    this.playing = true;
    this.played.push(this.source);
  }

  pause() {
    this.playing = false;
  }

  async rewind() {
    this.currentTime = 0;
  }

  replace(source: AudioSource) {
    this.source = source;
  }

  release() {
    this.playing = false;
    this.released = true;
  }

  report({ playing = false, finished = false, failed = false, paused = false }: Partial<AudioStatus>) {
    this.playing = playing;
    this.status.emit({ playing, finished, failed, paused });
  }
}

export function pretendAudio(): AudioPort & { players: PretendPlayer[] } {
  const players: PretendPlayer[] = [];
  return {
    players,
    readyOnTaps() {},
    playInSilentMode: async () => {},
    takeOver: async () => {},
    createPlayer(source) {
      const player = new PretendPlayer(source);
      players.push(player);
      return player;
    },
  };
}

export const audio = pretendAudio();

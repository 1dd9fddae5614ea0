/** An address, or a sound file that ships with the app. */
export type AudioSource = string | number;

export interface AudioStatus {
  /** Sound is really coming out: false while the source still loads. */
  playing: boolean;
  /** The source has just played to its end. */
  finished: boolean;
  /** The source can't be played, or the browser refused to play it. */
  failed: boolean;
  /** Nothing plays or loads: it has ended, or somebody paused it, perhaps on the locked phone. */
  paused: boolean;
}

export interface AudioPlayer {
  readonly playing: boolean;
  /** Seconds; 0 while unknown. */
  readonly currentTime: number;
  /** Seconds; 0 while unknown. */
  readonly duration: number;
  /** From 0 to 1. */
  volume: number;
  play(): void;
  pause(): void;
  rewind(): Promise<void>;
  /** Loads another source. Nothing more is reported about the old one. */
  replace(source: AudioSource): void;
  release(): void;
  /** Reports every change, and periodically while playing. Returns the function that unsubscribes. */
  onStatus(listener: (status: AudioStatus) => void): () => void;
}

interface PlayerOptions {
  statusEveryMs?: number;
  /** For music: what a locked phone shows beside its controls. */
  title?: string;
}

/** Players for sound files, speech clips and radio streams. Every call can fail. */
export interface AudioPort {
  /** Call at start: in Safari, only a player made or loaded in a tap may later start outside one. */
  readyOnTaps(): void;
  /** Lets the device's own voice be heard when it is set to silent. Players see to that themselves. */
  playInSilentMode(): Promise<void>;
  /** While on, other apps' music stops for ours, which plays on while the phone is locked. It counts from the next `play`. */
  takeOver(on: boolean): Promise<void>;
  createPlayer(source: AudioSource, options?: PlayerOptions): AudioPlayer;
}

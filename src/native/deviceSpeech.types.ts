export type SpeechEnd = 'done' | 'stopped' | 'failed';

export interface DeviceSpeechOptions {
  /** 1 is the voice's own pace. */
  rate: number;
  /** From 0 to 1, which it is when left out. */
  volume?: number;
  onStart?: () => void;
  /** Gets where in the text the next word begins. Not every voice reports its words. */
  onWord?: (charIndex: number) => void;
  /** Called once, however the speech ends. */
  onEnd?: (how: SpeechEnd) => void;
}

/** The device's own text to speech, in US English, for when no clip of the family's voice can be played. */
export interface DeviceSpeech {
  /** Stops whatever the device was saying, then says the text. Returns the function that stops this text only. */
  say(text: string, options: DeviceSpeechOptions): () => void;
  stop(): void;
}

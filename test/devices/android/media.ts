import { SharedObject } from 'expo-modules-core';

/** Plays whatever it is given to the end at once. */
class AudioPlayer extends SharedObject<{ playbackStatusUpdate(status: object): void }> {
  volume = 1;

  play() {
    setTimeout(() => this.emit('playbackStatusUpdate', { playing: false, didJustFinish: true }));
  }
  pause() {}
  replace() {}
  remove() {}
  override release() {}
  async seekTo() {}
}

class VideoPlayer extends SharedObject {
  play() {}
  pause() {}
  replace() {}
  override release() {}
}

class Unused extends SharedObject {}

export const ExpoAudio = {
  AudioPlayer,
  AudioRecorder: Unused,
  AudioPlaylist: Unused,
  async setAudioModeAsync() {},
};

/** The tags that keep the screen on now. */
export const awake = new Set<string>();

export const ExpoKeepAwake = {
  activate: async (tag: string) => void awake.add(tag),
  deactivate: async (tag: string) => void awake.delete(tag),
};

export const ExpoVideo = { VideoPlayer, VideoThumbnail: Unused };

export const ExpoSpeech = {
  maxSpeechInputLength: 4000,
  speak(this: { emit(event: string, about: object): void }, id: string) {
    setTimeout(() => this.emit('Exponent.speakingDone', { id }));
  },
  async stop() {},
  isSpeaking: async () => false,
  getVoices: async () => [],
};

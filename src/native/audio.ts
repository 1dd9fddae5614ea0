import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { AudioPort } from './audio.types';

export const audio: AudioPort = {
  readyOnTaps() {},
  playInSilentMode: () => setAudioModeAsync({ playsInSilentMode: true }),
  createPlayer(source, { statusEveryMs = 500 } = {}) {
    const player = createAudioPlayer(source, { updateInterval: statusEveryMs });
    return {
      get playing() {
        return player.playing;
      },
      get currentTime() {
        return player.currentTime || 0;
      },
      get duration() {
        return player.duration || 0;
      },
      get volume() {
        return player.volume;
      },
      set volume(volume) {
        player.volume = volume;
      },
      play: () => player.play(),
      pause: () => player.pause(),
      rewind: () => player.seekTo(0),
      replace: (next) => player.replace(next),
      release() {
        player.remove();
        player.release();
      },
      onStatus(listener) {
        const subscription = player.addListener('playbackStatusUpdate', (status) =>
          listener({
            playing: status.playing && !status.isBuffering,
            finished: status.didJustFinish,
            failed: Boolean(status.error),
          }),
        );
        return () => subscription.remove();
      },
    };
  },
};

import * as Speech from 'expo-speech';
import { Platform } from 'react-native';
import { audio } from './audio';
import type { DeviceSpeech, SpeechEnd } from './deviceSpeech.types';

const LANGUAGE = 'en-US';

const hasVoice = () => Platform.OS !== 'web' || 'speechSynthesis' in globalThis;

/** Ends the text being said. Browsers report a stop as an error, so we report it ourselves. */
let endCurrent: ((how: SpeechEnd) => void) | undefined;

function stop() {
  if (!endCurrent) return;
  Speech.stop().catch(() => {
    // A voice that can't be stopped has not started.
  });
  endCurrent('stopped');
}

export const deviceSpeech: DeviceSpeech = {
  say(text, { rate, volume = 1, onStart, onWord, onEnd }) {
    stop();
    if (!hasVoice()) {
      onEnd?.('failed');
      return () => {};
    }

    const isCurrent = () => endCurrent === end;
    function end(how: SpeechEnd) {
      if (!isCurrent()) return;
      endCurrent = undefined;
      onEnd?.(how);
    }
    endCurrent = end;

    // A phone does one after the other. Without it, an iPhone that is set to silent keeps its voice to itself.
    audio.playInSilentMode().catch(() => {});
    Speech.speak(text, {
      language: LANGUAGE,
      rate,
      volume,
      onStart() {
        if (isCurrent()) onStart?.();
      },
      onBoundary({ charIndex }: { charIndex: number }) {
        if (isCurrent()) onWord?.(charIndex);
      },
      onDone: () => end('done'),
      onStopped: () => end('stopped'),
      onError: () => end('failed'),
    });
    return () => {
      if (isCurrent()) stop();
    };
  },
  stop,
};

import { cutText } from '@/foundation/cutText';
import { speakable } from '@/kits/speech/speechText';
import type { DeviceSpeech } from '@/native/deviceSpeech.types';

const LONGEST_SAID = 1200;
const PAUSE_MS = 600;
const DEVICE_RATE = 0.9;

export interface Voices {
  speak(text: string, voice: '', use: 'default', on: { done: () => void; quiet: () => void }): void;
  keepReady(text: string): void;
  stopSpeaking(): void;
  deviceSpeech: DeviceSpeech;
}

/**
 * Says one page, by the device's own voice when no clip can be played, and calls `onRead` a moment after its end.
 * Gives the function that stops it; late callbacks then do nothing.
 */
export function readPage(voices: Voices, text: string, nextText: string | undefined, onRead: () => void) {
  const { speak, keepReady, stopSpeaking, deviceSpeech } = voices;
  const said = cutText(text, LONGEST_SAID);
  let stopped = false;
  let pause: ReturnType<typeof setTimeout> | undefined;

  function done() {
    if (!stopped) pause = setTimeout(onRead, PAUSE_MS);
  }

  function quiet() {
    // With no voice at all the page stays, or the whole book would flip by unread.
    if (stopped) return;
    deviceSpeech.say(speakable(said), { rate: DEVICE_RATE, onEnd: (how) => how === 'done' && done() });
  }

  speak(said, '', 'default', { done, quiet });
  if (nextText) keepReady(cutText(nextText, LONGEST_SAID));

  return function stop() {
    stopped = true;
    clearTimeout(pause);
    stopSpeaking();
    deviceSpeech.stop();
  };
}

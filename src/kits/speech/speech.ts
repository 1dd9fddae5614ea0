import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { onClearOffline } from '@/foundation/offline/offline';
import type { Unsubscribe } from '@/foundation/signal';
import { audio } from '@/native/audio';
import { clipFolder } from '@/native/clipFolder';
import { speechServer } from './calls';
import type { VoiceInfo } from './records';
import { createSpeechEngine } from './speechEngine';

const engine = createSpeechEngine(speechServer, clipFolder, audio.createPlayer);

export const { speak, announce, speechTurn, speechProgress, onTalking, tryVoice } = engine;
export const { keepReady, prefetchPhrases } = engine;
export const { adoptSettings } = engine.voices;

/** Call at start, so that signing out also clears an earlier run's clips when nothing was said in this one. */
export function startSpeech(): Unsubscribe {
  audio.readyOnTaps();
  return onClearOffline(engine.forgetSpeech);
}

/** The speech of one screen, which ends with it. It never cuts off what somebody else is having said. */
export function useOwnSpeech() {
  const [own] = useState(engine.ownSpeech);
  useEffect(() => own.stopSpeaking, [own]);
  return own;
}

export function canSpeak(): boolean {
  return engine.voices.held.getState().info?.available ?? false;
}

/** Whether the server's speech works, which is `known` once it has answered, and its voices that do. */
export function useVoices(): { known: boolean; ok: boolean; voices: VoiceInfo[] } {
  const info = useStore(engine.voices.held, (held) => held.info);
  useEffect(() => void engine.voices.checkVoice(), []);
  return info?.available
    ? { known: true, ok: true, voices: info.voices.filter((voice) => voice.available) }
    : { known: !!info, ok: false, voices: [] };
}

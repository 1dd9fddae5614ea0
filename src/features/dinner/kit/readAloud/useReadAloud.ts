import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { speak, speechProgress, speechTurn, stopSpeaking } from '@/kits/speech/speech';
import { deviceSpeech } from '@/native/deviceSpeech';
import { createReader } from './reader';

export type ReadAloud = ReturnType<typeof useReadAloud>;

/** One screen's reading, which ends when the screen goes. */
export function useReadAloud() {
  const [reader] = useState(() =>
    createReader({ speak, speechProgress, speechTurn, stopSpeaking }, deviceSpeech),
  );
  useEffect(() => reader.stop, [reader]);
  return { ...reader, now: useStore(reader.now) };
}

/** The lit word of a step that is being read; none for any other step. */
export const wordOfStep = ({ now }: ReadAloud, step: number) =>
  now?.key === String(step) ? now.word : undefined;

import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { speechProgress, speechTurn, useOwnSpeech } from '@/kits/speech/speech';
import { deviceSpeech } from '@/native/deviceSpeech';
import { createReader } from './reader';

export type ReadAloud = ReturnType<typeof useReadAloud>;

/** One screen's reading, which ends when the screen goes. */
export function useReadAloud() {
  const own = useOwnSpeech();
  const [reader] = useState(() => createReader({ ...own, speechProgress, speechTurn }, deviceSpeech));
  useEffect(() => reader.stop, [reader]);
  return { ...reader, now: useStore(reader.now) };
}

/** The lit word of a step that is being read; none for any other step. */
export const wordOfStep = ({ now }: ReadAloud, step: number) =>
  now?.key === String(step) ? now.word : undefined;

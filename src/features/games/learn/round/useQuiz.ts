import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import type { LearnGameDef } from '@/kits/games/catalogue/records';
import { usePlaying } from '@/kits/games/play/usePlaying';
import { useVoice } from '@/kits/games/voice/useVoice';
import { payName, useMoneyName } from '@/kits/money/names';
import { quizServer } from '../calls';
import { deviceClock } from './delays';
import { createQuiz } from './quiz';

/** The quiz of one screen, with its voice. Leaving the screen ends its round. */
export function useQuiz(game: LearnGameDef) {
  useMoneyName();
  const voice = useVoice();
  const [quiz] = useState(() =>
    createQuiz({
      game,
      server: quizServer,
      clock: deviceClock,
      voice,
      word: (count) => payName('learn', count),
    }),
  );
  useEffect(() => quiz.close, [quiz]);
  const state = useStore(quiz.store);
  usePlaying(!!state.question);
  return { quiz, state, voice };
}

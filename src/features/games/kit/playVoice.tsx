import { createContext, use, type ReactNode } from 'react';
import { useVoice, type Voice } from '@/kits/games/voice/useVoice';

const PlayVoiceContext = createContext<Voice | null>(null);

/** Holds one play's voice. It outlasts the game's view, so the closing words go on under the banner. */
export function PlayVoice({ children }: { children: ReactNode }) {
  return <PlayVoiceContext value={useVoice()}>{children}</PlayVoiceContext>;
}

export function usePlayVoice(): Voice {
  const voice = use(PlayVoiceContext);
  if (!voice) throw new Error('A play game needs a PlayVoice around it.');
  return voice;
}

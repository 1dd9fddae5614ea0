import { useEffect } from 'react';
import type { Voice } from '@/kits/games/voice/useVoice';

/** Says the text when the view shows and whenever it changes. Unlike `useSayOnChange`, also when `on` returns. */
export function useSayOnce({ say }: Pick<Voice, 'say'>, text: string, on = true): void {
  useEffect(() => {
    if (on && text) say(text);
  }, [say, text, on]);
}

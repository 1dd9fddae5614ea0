import { useEffect } from 'react';
import type { Voice } from '@/kits/games/voice/useVoice';

/**
 * Says the text when the view shows, when the text changes and, unlike `useSayOnChange`, when `on` turns true again.
 */
export function useSayOnce({ say }: Pick<Voice, 'say'>, text: string, on = true): void {
  useEffect(() => {
    if (on && text) say(text);
  }, [say, text, on]);
}

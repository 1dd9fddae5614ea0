import { useEffect, useRef } from 'react';
import type { Voice } from './useVoice';

/** Says the text when the view opens and whenever it changes. A text that comes while muted is said after unmuting. */
export function useSayOnChange({ say }: Pick<Voice, 'say'>, text: string, mute = false): void {
  const said = useRef('');
  useEffect(() => {
    if (mute || !text || text === said.current) return;
    said.current = text;
    say(text);
  }, [say, text, mute]);
}

import { useEffect, useState } from 'react';
import { suggestPlaces } from './calls';
import type { HomePlace } from './records';

const SHORTEST = 4;
const PAUSE_MS = 400;
const NONE: HomePlace[] = [];

/** Places that fit the text typed so far. The last list stays until the next one has come. */
export function useAddressSuggest(typed: string): HomePlace[] {
  const [list, setList] = useState(NONE);
  const text = typed.trim();
  const tooShort = text.length < SHORTEST;
  if (tooShort && list !== NONE) setList(NONE);

  useEffect(() => {
    if (tooShort) return;
    let wanted = true;
    async function ask() {
      // Suggestions are a nicety: the search button still works without them.
      const places = await suggestPlaces(text).catch(() => null);
      if (wanted && places) setList(places);
    }
    const pause = setTimeout(ask, PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(pause);
    };
  }, [text, tooShort]);

  return list;
}

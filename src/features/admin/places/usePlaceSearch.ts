import { useState } from 'react';
import { searchPlaces } from './calls';
import type { HomePlace } from './records';
import { useAddressSuggest } from './useAddressSuggest';

export const LONGEST_ADDRESS = 120;
const SHORTEST_SEARCH = 2;

/** An address field's state: suggestions while typing, until a search has given `results`. */
export function usePlaceSearch(firstText = '') {
  const [text, setText] = useState(firstText);
  const [results, setResults] = useState<HomePlace[] | null>(null);
  const suggestions = useAddressSuggest(results ? '' : text);

  /** If the search fails, this clears the results and throws. */
  async function search() {
    try {
      setResults(await searchPlaces(text.trim()));
    } catch (failure) {
      setResults(null);
      throw failure;
    }
  }

  function reset() {
    setText('');
    setResults(null);
  }

  const canSearch = text.trim().length >= SHORTEST_SEARCH;
  return { text, setText, results, suggestions, canSearch, search, reset };
}

import { useState } from 'react';
import type { Action } from './useAction';

/**
 * Whether a page's `Outcome` shows. Once it does, it keeps its place while the next write runs: otherwise a page of
 * switches would jump at each tap, and back at its answer.
 */
export function useNoticeShows({ busy, error, note }: Pick<Action, 'busy' | 'error' | 'note'>): boolean {
  const told = !!error || !!note;
  const [showed, setShowed] = useState(told);
  const shows = told || (busy && showed);
  if (shows !== showed) setShowed(shows);
  return shows;
}

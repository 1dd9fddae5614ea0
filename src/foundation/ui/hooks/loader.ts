import { createStore } from 'zustand';
import { messageOf } from '@/foundation/server/errors';
import { same } from '../edit/cardEdit';

export interface LoaderState<T> {
  data: T | undefined;
  error: string;
}

/**
 * Holds one value that is reloaded repeatedly, and settles the races: the later request or `set` wins, and a cached
 * copy is used only while there is no data.
 */
export function createLoader<T>() {
  const state = createStore<LoaderState<T>>(() => ({ data: undefined, error: '' }));
  let asked = 0;
  let shown = 0;

  /** Never throws. A failure keeps the data; a quiet one says nothing either. */
  async function load(fetch: () => Promise<T>, { quiet = false } = {}): Promise<void> {
    const ticket = ++asked;
    try {
      const answer = await fetch();
      if (ticket < shown) return;
      shown = ticket;
      const { data, error } = state.getState();
      // An unchanged answer redraws nothing.
      if (data === undefined || !same(data, answer)) state.setState({ data: answer, error: '' });
      else if (error) state.setState({ error: '' });
    } catch (failure) {
      if (ticket > shown && !quiet) state.setState({ error: messageOf(failure) });
    }
  }

  function offerCopy(copy: T | null | undefined): void {
    if (copy != null && !isFresh()) state.setState({ data: copy });
  }

  function edit(change: (data: T) => T): void {
    const { data } = state.getState();
    if (data === undefined) return;
    shown = ++asked;
    state.setState({ data: change(data) });
  }

  /** Sets data that came from the server, which also clears an earlier load's error. */
  function set(data: T): void {
    shown = ++asked;
    state.setState({ data, error: '' });
  }

  function forgetFailure(): void {
    if (state.getState().error) state.setState({ error: '' });
  }

  /** What is shown has become as old as a saved copy. */
  const outdate = () => void (shown = 0);

  /** Whether the data is more than a saved copy. */
  const isFresh = () => shown > 0;

  return { state, isFresh, outdate, load, offerCopy, edit, set, forgetFailure };
}

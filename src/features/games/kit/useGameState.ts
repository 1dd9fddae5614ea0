import { useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

/**
 * A game's state as drawn, and its store. The store is up to date at once, so a delay or a second tap that
 * comes before the next drawing sees what the first one did.
 */
export function useGameState<State extends object>(first: () => State) {
  const [store] = useState(() => createStore(first));
  return [useStore(store), store] as const;
}

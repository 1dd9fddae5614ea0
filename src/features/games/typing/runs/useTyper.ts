import { useState } from 'react';
import { shallow } from 'zustand/shallow';
import type { TypingStats } from '@/kits/games/play/records';
import { useGameState } from '../../kit/useGameState';
import { createTally, NO_SLIPS } from './tally';

/** Judges the keys of one line. A wrong key does not move on. */
export function useTyper(line: string, onDone: (stats: TypingStats) => unknown) {
  const [tally] = useState(() => createTally());
  const [shown, live] = useGameState(() => ({ pos: 0, ...NO_SLIPS }));

  function key(typed: string): void {
    const before = live.getState();
    if (before.pos >= line.length) return;
    const hit = typed === line[before.pos];
    const after = { pos: before.pos + Number(hit), ...tally.count(typed, hit) };
    if (!shallow(before, after)) live.setState(after);
    if (after.pos === line.length) onDone(tally.stats());
  }

  return { ...shown, next: line[shown.pos], key };
}

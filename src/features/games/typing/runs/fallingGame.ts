import { createStore } from 'zustand/vanilla';
import { mix, type Random } from '@/foundation/random';
import type { Later } from '@/foundation/ui/hooks/useLater';
import type { TypingStats } from '@/kits/games/play/records';
import { nextLetter } from '../words';
import { createTally, NO_SLIPS } from './tally';

const FALL_COUNTS = { letters: 20, words: 8 };

/** The more have been caught, the faster the next one falls. */
export function fallMs(caught: number, words: boolean): number {
  return words ? Math.max(5500, 10_000 - 300 * caught) : Math.max(3200, 7000 - 160 * caught);
}

export const spawnMs = (caught: number) => Math.max(1100, 2300 - 50 * caught);

export interface FallingItem {
  id: number;
  text: string;
  /** Where it falls, from 0 at the left to 1 at the right. */
  across: number;
  /** How many of its letters have been typed. */
  typed: number;
  ms: number;
}

interface Setup {
  /** The keys that fall where there are no `words`. */
  pool: string;
  words?: readonly string[];
  later: Later;
  random?: Random;
  onDrop: (text: string) => void;
  onCatch: () => void;
  onOver: (stats: TypingStats, closing: string) => void;
}

/** Letters fall at timed intervals. A word falls only after the previous one is caught or has landed. */
export function createFalling({ pool, words, later, random = Math.random, onDrop, onCatch, onOver }: Setup) {
  const count = words ? FALL_COUNTS.words : FALL_COUNTS.letters;
  const shuffled = words && mix(words, random);
  const tally = createTally();
  const shown = createStore(() => ({
    phase: 'waiting' as 'waiting' | 'playing' | 'over',
    /** The oldest first. */
    items: [] as FallingItem[],
    caught: 0,
    missed: 0,
    ...NO_SLIPS,
  }));
  let spawned = 0;

  function spawn() {
    const { items, caught } = shown.getState();
    const falling = items.map((item) => item.text);
    const text = shuffled?.[spawned % shuffled.length] ?? nextLetter(pool, falling, random);
    const item = { id: ++spawned, text, across: random(), typed: 0, ms: fallMs(caught, !!words) };
    shown.setState({ items: [...items, item] });
    onDrop(text);
    later(() => resolve(item.id, 'missed'), item.ms);
    if (!words && spawned < count) later(spawn, spawnMs(caught));
  }

  /** Takes an item off the field. Does nothing if it is already gone, as when a caught item's landing time comes. */
  function resolve(id: number, how: 'caught' | 'missed') {
    const before = shown.getState();
    const items = before.items.filter((item) => item.id !== id);
    if (items.length === before.items.length) return;
    shown.setState({ items, [how]: before[how] + 1 });

    const { caught, missed } = shown.getState();
    if (caught + missed === count) {
      shown.setState({ phase: 'over' });
      onOver(tally.stats(), `Caught ${caught} of ${count}`);
    } else if (words) {
      spawn();
    }
  }

  function judge(key: string) {
    const { items } = shown.getState();
    const target = items.find(({ text, typed }) => text[typed] === key);
    shown.setState(tally.count(key, !!target));
    if (!target) return;
    const typed = target.typed + 1;
    if (typed < target.text.length) {
      shown.setState({ items: items.map((item) => (item === target ? { ...item, typed } : item)) });
    } else {
      onCatch();
      resolve(target.id, 'caught');
    }
  }

  /** The first key only starts the game. */
  function key(typed: string) {
    const { phase } = shown.getState();
    if (phase === 'playing') judge(typed);
    if (phase !== 'waiting') return;
    tally.startClock();
    shown.setState({ phase: 'playing' });
    spawn();
  }

  return { shown, count, key };
}

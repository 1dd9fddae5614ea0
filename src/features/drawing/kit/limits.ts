import { sumOf } from '@/foundation/sum';
import type { BoardItem, ColourOp } from '../records';

/** The most that a board or a colouring may hold. */
export const LIMITS = { items: 3000, numbers: 60_000 };

export const BOARD_FULL = 'The board is full. Save it or clear it first.';

type Entry = BoardItem | ColourOp;

export function numbersIn(entries: readonly Entry[]): number {
  return sumOf(entries, (entry) => ('p' in entry ? entry.p.length : 0));
}

export const isWithinLimits = (entries: readonly Entry[]): boolean =>
  entries.length <= LIMITS.items && numbersIn(entries) <= LIMITS.numbers;

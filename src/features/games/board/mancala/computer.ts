import type { Random } from '@/foundation/random';
import { firstBest } from '../turns';
import { pitsOf, seedsIn, sow, stores, type MancalaMove, type MancalaState } from './rules';

/** Going again is worth as much as this many seeds. */
const ANOTHER_GO = 6;

export function mancalaCpu({ pits, turn }: MancalaState, random: Random = Math.random): MancalaMove {
  function scoreOf(pit: number): number {
    const { n, again } = sow(pits, pit, turn);
    return stores(n)[turn] - stores(pits)[turn] + (again ? ANOTHER_GO : 0) + random();
  }
  const full = pitsOf(turn).filter((pit) => seedsIn(pits, pit) > 0);
  return { pit: firstBest(full, scoreOf) };
}

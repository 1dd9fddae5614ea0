import { seeded, type Random } from '@/foundation/random';

/** What a generator makes of each of the first seeds. */
export function overSeeds<Thing>(count: number, make: (random: Random) => Thing): Thing[] {
  return Array.from({ length: count }, (_, seed) => make(seeded(seed)));
}

import { mix, type Random } from '@/foundation/random';
import type { ItemKind, LifeItem } from '../records';

/** Up to `n` things for a game of needs or wants. Half are needs, and wants make up the rest. */
export function sortRound(items: readonly LifeItem[], n: number, random: Random = Math.random): LifeItem[] {
  const mixed = (kind: ItemKind) => {
    const ofKind = items.filter((item) => item.kind === kind);
    return mix(ofKind, random);
  };
  const needs = mixed('need').slice(0, Math.ceil(n / 2));
  const wants = mixed('want').slice(0, n - needs.length);
  return mix([...needs, ...wants], random);
}

import { replaced } from '@/foundation/replaced';
import { orderValue, sortValue } from './codes';

/** For each item, the index of its group, or null while it is in none. */
type Placement = readonly (number | null)[];

export const sortStart = (items: number): Placement => Array<null>(items).fill(null);

/** The item to place now, or −1. */
export const sortNext = (placed: Placement) => placed.indexOf(null);

export function sortPut(placed: Placement, item: number, group: number | null): Placement {
  return replaced(placed, item, group);
}

export function sortPlace(placed: Placement, group: number): Placement {
  const item = sortNext(placed);
  return item < 0 ? placed : sortPut(placed, item, group);
}

export const sortTakeBack = (placed: Placement, item: number) => sortPut(placed, item, null);

/** The indexes of the items in a group; with null, of those in none. */
export function itemsIn(placed: Placement, group: number | null): number[] {
  return placed.flatMap((its, item) => (its === group ? [item] : []));
}

export const isAllPlaced = (placed: Placement): placed is readonly number[] => !placed.includes(null);

export function sortAnswer(placed: Placement, groups: number): number | undefined {
  return isAllPlaced(placed) ? sortValue(placed, groups) : undefined;
}

/** Adds the item, or takes it back with all that came after it. */
export function orderTap(tapped: readonly number[], item: number): number[] {
  const place = tapped.indexOf(item);
  return place < 0 ? [...tapped, item] : tapped.slice(0, place);
}

export function orderAnswer(tapped: readonly number[], items: number): number | undefined {
  return tapped.length === items ? orderValue(tapped) : undefined;
}

// An input's arrangement travels to the server as one whole number.

/** The items' groups as the digits of a number in base `groups`, with the first item lowest. */
export function sortValue(placed: readonly number[], groups: number): number {
  return placed.reduce((code, group, item) => code + group * groups ** item, 0);
}

/** A bit for each word in the second basket. */
export const basketValue = (placed: readonly number[]) => sortValue(placed, 2);

/** The rank of this order among all orders, counted from 0 for the one that was offered. */
export function orderValue(tapped: readonly number[]): number {
  return tapped.reduce((rank, item, place) => {
    const smallerAfter = tapped.slice(place + 1).filter((later) => later < item).length;
    return rank * (tapped.length - place) + smallerAfter;
  }, 0);
}

/** One digit for each slot: the position of its tile, counted from 1. */
export function tilesValue(chosen: readonly number[]): number {
  return chosen.reduce((code, tile) => code * 10 + tile + 1, 0);
}

/** A copy of the list with another item at one place. */
export function replaced<Item>(list: readonly Item[], at: number, item: Item): Item[] {
  return list.map((old, i) => (i === at ? item : old));
}

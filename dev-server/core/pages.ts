const PAGE_SIZE = 30;

/** One page of an append-only log, newest first. `next` is the number of older rows. */
export function pageBefore<Row>(oldestFirst: Row[], before: string | undefined) {
  const end = Number(before ?? oldestFirst.length);
  const start = Math.max(0, end - PAGE_SIZE);
  return { rows: oldestFirst.slice(start, end).reverse(), next: start > 0 ? String(start) : null };
}

/** The list as runs of neighbours that belong together. */
export function runsOf<Entry>(
  list: readonly Entry[],
  together: (before: Entry, entry: Entry) => boolean,
): [Entry, ...Entry[]][] {
  const runs: [Entry, ...Entry[]][] = [];
  for (const [index, entry] of list.entries()) {
    const before = list[index - 1];
    const run = runs.at(-1);
    if (run && before !== undefined && together(before, entry)) run.push(entry);
    else runs.push([entry]);
  }
  return runs;
}

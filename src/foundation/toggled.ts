/** The list without the entry, or with it at the end while there is room. */
export function toggled<Entry>(list: readonly Entry[], entry: Entry, max = Infinity): Entry[] {
  return list.includes(entry) ? list.filter((other) => other !== entry) : [...list, entry].slice(0, max);
}

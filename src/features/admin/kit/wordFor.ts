/** Looks up a code from the server. Only own keys count, so a code like "constructor" finds nothing. */
export function wordFor(table: Record<string, string>, code: string): string | undefined {
  return Object.hasOwn(table, code) ? table[code] : undefined;
}

/** The table's words for a code from the server, which may be any text, "constructor" too. */
export function wordFor(table: Record<string, string>, code: string): string | undefined {
  return Object.hasOwn(table, code) ? table[code] : undefined;
}

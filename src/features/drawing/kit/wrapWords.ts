/** Lays words into lines of at most `limit` characters. A longer word stays whole, on a line of its own. */
export function wrapWords(words: readonly string[], limit: number): string[] {
  const lines: string[] = [];
  let line = '';
  for (const word of words) {
    const longer = line ? `${line} ${word}` : word;
    const full = line !== '' && longer.length > limit;
    if (full) lines.push(line);
    line = full ? word : longer;
  }
  return [...lines, line];
}

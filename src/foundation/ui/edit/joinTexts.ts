import { same } from './cardEdit';

/** How much of a line lives on in another: the characters at both ends, and one more for the whole line. */
function kept(line: string, other: string): number {
  if (line === other) return line.length + 1;
  const most = Math.min(line.length, other.length);
  let [head, tail] = [0, 0];
  while (head < most && line[head] === other[head]) head++;
  while (head + tail < most && line.at(-1 - tail) === other.at(-1 - tail)) tail++;
  return head + tail;
}

/**
 * What `text` has in each place of `start`: above the first line, and then in place of each line and below it. A line
 * that was reworded is found by what lives on of it.
 */
function placesIn(start: string[], text: string[]): string[][] {
  const width = text.length + 1;
  const most = new Uint32Array(width * (start.length + 1));
  /** How much of `start` from line i on can live on in `text` from line j on. */
  const mostFrom = (i: number, j: number) => most[i * width + j] ?? 0;
  for (let i = start.length - 1; i >= 0; i--) {
    for (let j = text.length - 1; j >= 0; j--) {
      const paired = kept(start[i] ?? '', text[j] ?? '') + mostFrom(i + 1, j + 1);
      most[i * width + j] = Math.max(paired, mostFrom(i + 1, j), mostFrom(i, j + 1));
    }
  }

  const places: string[][] = [[]];
  let i = 0;
  for (const [j, line] of text.entries()) {
    if (mostFrom(i, j) === mostFrom(i, j + 1)) {
      places.at(-1)?.push(line);
      continue;
    }
    // The lines that are gone leave their places empty.
    for (; mostFrom(i, j) === mostFrom(i + 1, j); i++) places.push([], []);
    places.push([line], []);
    i++;
  }
  return places;
}

function joinPlace(start: string[], mine: string[], theirs: string[]): string[] {
  if (same(mine, start) || same(mine, theirs)) return theirs;
  if (same(theirs, start)) return mine;
  // Blank lines set paragraphs apart, so each counts.
  return [...theirs, ...mine.filter((line) => !line.trim() || !theirs.includes(line))];
}

const linesOf = (text: string) => (text ? text.split('\n') : []);

/**
 * What two people have made of the text `start`, each line in its place. A line that both have reworded is there twice,
 * and one that somebody has taken out is gone, unless the other has reworded it.
 */
export function joinTexts(start: string, mine: string, theirs: string): string {
  const placesOf = (text: string) => placesIn(linesOf(start), linesOf(text));
  const [ours, others] = [placesOf(mine), placesOf(theirs)];
  return placesOf(start)
    .flatMap((lines, i) => joinPlace(lines, ours[i] ?? [], others[i] ?? []))
    .join('\n');
}

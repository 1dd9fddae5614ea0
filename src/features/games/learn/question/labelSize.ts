import { hasWords } from './readLines';

const LONG_LABEL = 24;
/** What the page's margins, the gap and two buttons' borders take of the window's width. */
const AROUND_LABELS = 84;
/** A bold letter's width, as a share of the text size. */
const LETTER_WIDTH = 0.56;

/** A choice's text size. On a phone a long word is made smaller, so that it is not broken in two. */
export function labelSize(label: string, windowWidth: number): number {
  if (!hasWords(label)) return 56;
  const longestWord = Math.max(...label.split(' ').map((word) => word.length));
  const fitting = Math.floor((windowWidth - AROUND_LABELS) / 2 / (longestWord * LETTER_WIDTH));
  return Math.min(label.length > LONG_LABEL ? 20 : 30, fitting);
}

const LEADING_EMOJI = /^(\p{Extended_Pictographic}(?:\uFE0F|\u200D|\u20E3|\p{Extended_Pictographic})*) /u;

/** Ties a label's leading emoji to its first word, so that it never stands alone on a line. */
export function tileGlue(label: string): string {
  return label.replace(LEADING_EMOJI, '$1\u00A0');
}

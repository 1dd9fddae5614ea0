/** The time text's line height, in ems. */
export const LINE_HEIGHT = 1.08;
export const LETTER_SPACING = -0.03;

const WIDTHS: Record<string, number> = { ':': 0.32, ' ': 0.3 };
const DIGIT = 0.62;
const SPARE = 0.08;

/** About how wide a time text is, in ems, so that most fit without being measured. */
export function emWidth(text: string): number {
  return [...text].reduce((width, sign) => width + (WIDTHS[sign] ?? DIGIT) + LETTER_SPACING, SPARE);
}

/** The pictures' own colours, the same in both themes. */
export const PALE_YELLOW = '#FFF0B3';
export const PAPER = '#FFFDF7';
export const PAPER_LINE = '#8a8070';
export const STEEL = '#6b6f74';

/** What can't be answered yet, or is not the answer, is this faint. */
export const FADED = 0.45;

/** Notes keep their pale colours in the dark theme, so what is written on them stays dark. */
export const PAPER_INK = '#2B2118';
export const PAPER_MUTED = '#6E6258';

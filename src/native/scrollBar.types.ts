/** The width that a scroll bar takes from the page beside it. */
export type ScrollBarWidth = () => number;

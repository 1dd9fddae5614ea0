/** The width of a normal page, including its margins. */
export const WIDEST_PAGE = 960;
export const PAGE_MARGIN = 16;

/** The width inside a page of normal width. */
export const contentWidth = (windowWidth: number) => Math.min(windowWidth, WIDEST_PAGE) - 2 * PAGE_MARGIN;

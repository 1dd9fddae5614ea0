import { scrollBarWidth } from '@/native/scrollBar';

/** The width of a normal page and of a wide one, including their margins. */
export const WIDEST_PAGE = 960;
export const WIDE_PAGE = 1240;
export const PAGE_MARGIN = 16;

/** The width inside a page, beside its scroll bar. */
export const contentWidth = (windowWidth: number, widest = WIDEST_PAGE) =>
  Math.min(windowWidth - scrollBarWidth(), widest) - 2 * PAGE_MARGIN;

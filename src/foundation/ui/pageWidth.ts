import { scrollBarWidth } from '@/native/scrollBar';

/** The width of a normal page, including its margins. */
export const WIDEST_PAGE = 960;
export const PAGE_MARGIN = 16;

/** The width inside a page of normal width, beside its scroll bar. */
export const contentWidth = (windowWidth: number) =>
  Math.min(windowWidth - scrollBarWidth(), WIDEST_PAGE) - 2 * PAGE_MARGIN;

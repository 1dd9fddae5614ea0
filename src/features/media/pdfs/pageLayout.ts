export const ZOOMS = [1, 1.5, 2];
export const PAGE_GAP = 12;
/** Height over width, until a page has been drawn. */
const USUAL_SHAPE = 1.3;
const WIDEST_PAGE = 1100;
const WIDEST_IMAGE = 2400;
const SHARPEST = 1.5;
const LEAST_IN_VIEW = 0.05;

export const displayWidth = (windowWidth: number, zoom: number) =>
  Math.min(windowWidth - 32, WIDEST_PAGE) * zoom;

export function renderWidth(displayed: number, pixelRatio: number): number {
  return Math.min(WIDEST_IMAGE, Math.round(displayed * Math.min(pixelRatio, SHARPEST)));
}

export const pageHeight = (width: number, shape = USUAL_SHAPE) => width * shape;

/** The pages, counted from 0, of which at least a twentieth lies between `top` and `bottom`. */
export function pagesInView(heights: number[], top: number, bottom: number): number[] {
  const pages: number[] = [];
  let y = 0;
  for (const [page, height] of heights.entries()) {
    const showing = Math.min(y + height, bottom) - Math.max(y, top);
    if (showing >= height * LEAST_IN_VIEW) pages.push(page);
    y += height + PAGE_GAP;
  }
  return pages;
}

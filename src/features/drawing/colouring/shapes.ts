import { radians } from '@/foundation/angles';
import { turned } from '../kit/geometry';
import { boundsOf, type Point } from '../kit/points';

const PAGE_W = 1000;
const PAGE_H = 700;
export const PAGE_BOX = { w: PAGE_W, h: PAGE_H };

/** A closed outline as path text, and the test for whether a point is inside it. */
export interface PageShape {
  d: string;
  t: (x: number, y: number) => boolean;
}

/** One part of a page that takes a colour. Its rule both fills it and clips crayon strokes to it. */
export interface PageRegion extends PageShape {
  rule: 'evenodd' | 'nonzero';
}

export interface PageArt {
  /** Bottom to top. Saved colourings name a region by its index: never reorder, merge or add one. */
  readonly regions: readonly PageRegion[];
  /** Paths that are only printed: whiskers, a mouth, tufts of grass. */
  readonly lines: readonly string[];
}

/** Circle. */
export function C(cx: number, cy: number, r: number): PageShape {
  return {
    d: `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`,
    t: (x, y) => (x - cx) ** 2 + (y - cy) ** 2 <= r ** 2,
  };
}

/** Ellipse, turned by `rot` degrees. */
export function E(cx: number, cy: number, rx: number, ry: number, rot = 0): PageShape {
  const dx = rx * Math.cos(radians(rot));
  const dy = rx * Math.sin(radians(rot));
  const half = `a${rx} ${ry} ${rot} 1 0`;
  return {
    d: `M${cx - dx} ${cy - dy}${half} ${2 * dx} ${2 * dy}${half} ${-2 * dx} ${-2 * dy}Z`,
    t(x, y) {
      const [u, v] = turned([x - cx, y - cy], -rot);
      return u ** 2 / rx ** 2 + v ** 2 / ry ** 2 <= 1;
    },
  };
}

export function rect(left: number, top: number, w: number, h: number): PageShape {
  return {
    d: `M${left} ${top}h${w}v${h}h${-w}Z`,
    t: (x, y) => x >= left && x <= left + w && y >= top && y <= top + h,
  };
}

export const closedPath = (corners: readonly Point[]): string =>
  `M${corners.map(([x, y]) => `${x} ${y}`).join('L')}Z`;

/** Polygon. A point is inside when a ray from it to the right crosses an odd number of edges. */
export function poly(corners: readonly Point[]): PageShape {
  const { left, top, right, bottom } = boundsOf(corners.flat());
  return {
    d: closedPath(corners),
    t(x, y) {
      if (x < left || x > right || y < top || y > bottom) return false;
      let inside = false;
      let [lastX, lastY] = corners.at(-1) ?? [0, 0];
      for (const [cornerX, cornerY] of corners) {
        const spansRay = cornerY > y !== lastY > y;
        if (spansRay && x < ((lastX - cornerX) * (y - cornerY)) / (lastY - cornerY) + cornerX)
          inside = !inside;
        lastX = cornerX;
        lastY = cornerY;
      }
      return inside;
    },
  };
}

const joined = (shapes: readonly PageShape[]) => shapes.map(({ d }) => d).join('');

/** A region with holes. They must lie inside it and apart, or the drawing will not match the test. */
export function H(shape: PageShape, ...holes: PageShape[]): PageRegion {
  return {
    rule: 'evenodd',
    d: joined([shape, ...holes]),
    t: (x, y) => shape.t(x, y) && !holes.some((hole) => hole.t(x, y)),
  };
}

/** A solid region of one or several shapes. */
export function S(...shapes: PageShape[]): PageRegion {
  return { rule: 'nonzero', d: joined(shapes), t: (x, y) => shapes.some((shape) => shape.t(x, y)) };
}

/** A solid region for each shape. */
export const solids = (...shapes: PageShape[]): PageRegion[] => shapes.map((shape) => S(shape));

/** A region with holes, and then each hole as a region of its own: a wall and its windows. */
export function inlaid(shape: PageShape, ...holes: PageShape[]): PageRegion[] {
  return [H(shape, ...holes), ...solids(...holes)];
}

/** Circles around one centre, largest first: a ring between each two, and a disc in the middle. */
export function rings(cx: number, cy: number, ...radii: number[]): PageRegion[] {
  return radii.map((r, n) => {
    const inner = radii[n + 1];
    return inner === undefined ? S(C(cx, cy, r)) : H(C(cx, cy, r), C(cx, cy, inner));
  });
}

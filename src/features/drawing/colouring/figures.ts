import { clamp } from '@/foundation/clamp';
import { range } from '@/foundation/range';
import { sumOf } from '@/foundation/sum';
import { arc, at, degrees, r1, rounded, turned } from '../kit/geometry';
import { distance, type Point } from '../kit/points';
import { C, closedPath, E, poly, type PageShape } from './shapes';

type Circle = readonly [cx: number, cy: number, r: number];
type Ellipse = readonly [cx: number, cy: number, rx: number, ry: number, rot: number];

export function star(cx: number, cy: number, r: number): PageShape {
  const corners = range(10).map((n): Point => {
    const [x, y] = turned([n % 2 === 0 ? r : 0.45 * r, 0], -90 + 36 * n, cx, cy);
    return [Math.round(x), Math.round(y)];
  });
  return poly(corners);
}

/** A pointed leaf that grows from (x, y) in the direction `deg`. */
export function leaf(x: number, y: number, deg: number, len: number, width: number, n = 8): PageShape {
  const edge = range(n + 1).map((i): Point => [(len * i) / n, (width / 2) * Math.sin((Math.PI * i) / n)]);
  const otherEdge = edge.slice(1, -1).map(([u, v]): Point => [u, -v]);
  return poly([...edge, ...otherEdge.reverse()].map((point) => rounded(turned(point, deg, x, y))));
}

/** The slice of an ellipse between two heights. */
export function hband(cx: number, cy: number, rx: number, ry: number, y1: number, y2: number): PageShape {
  const angleAt = (y: number) => degrees(Math.asin(clamp((y - cy) / ry, -1, 1)));
  return poly([
    ...arc(cx, cy, rx, ry, 180 - angleAt(y1), 180 - angleAt(y2), 8),
    ...arc(cx, cy, rx, ry, angleAt(y2), angleAt(y1), 8),
  ]);
}

/** A door or a window with a round top. */
export function arch(x: number, y: number, w: number, h: number, n = 12): PageShape {
  return poly([[x, y + h], ...arc(x + w / 2, y + w / 2, w / 2, w / 2, 180, 360, n), [x + w, y + h]]);
}

/** The upper half of an ellipse. */
export function dome(cx: number, cy: number, rx: number, ry: number, n = 12): PageShape {
  return poly(arc(cx, cy, rx, ry, 180, 360, n));
}

/** The outline around overlapping circles. */
export function cloud(...circles: Circle[]): PageShape {
  const centreX = sumOf(circles, ([cx]) => cx) / circles.length;
  const centreY = sumOf(circles, ([, cy]) => cy) / circles.length;
  const angleOf = ([x, y]: Point) => Math.atan2(y - centreY, x - centreX);
  const isBuried = (point: Point) => circles.some(([cx, cy, r]) => distance(point, [cx, cy]) < r - 0.5);
  const rims = circles.flatMap((circle) => range(60).map((n) => at(...circle, 6 * n)));
  return poly(rims.filter((point) => !isBuried(point)).sort((a, b) => angleOf(a) - angleOf(b)));
}

/** The outline of a swaying strip that narrows as it runs down (`dir` 1) or up (−1): a tentacle or a weed. */
export function wave(
  x: number,
  y: number,
  len: number,
  width: number,
  dir: 1 | -1,
  amp: number,
  phase = 0,
): Point[] {
  const edge = (side: 1 | -1) =>
    range(11).map((n): Point => {
      const t = n / 10;
      const centre = x + amp * t * Math.sin(6 * t + phase);
      return [r1(centre + side * (width / 2) * (1 - 0.8 * t)), r1(y + dir * len * t)];
    });
  return [...edge(-1), ...edge(1).reverse()];
}

/** The points along a ring's edge from one point to another, by the way that stays on the disc. */
function alongRing([ex, ey, rx, ry, rot]: Ellipse, disc: PageShape, from: Point, to: Point): Point[] {
  function angleOf([x, y]: Point) {
    const [u, v] = rounded(turned([x - ex, y - ey], -rot));
    return degrees(Math.atan2(v / ry, u / rx));
  }
  function ringPoint(deg: number) {
    const [cos, sin] = turned([1, 0], deg);
    return rounded(turned([rx * cos, ry * sin], rot, ex, ey));
  }
  const start = angleOf(from);
  const shortWay = ((angleOf(to) - start + 540) % 360) - 180;
  const longWay = shortWay > 0 ? shortWay - 360 : shortWay + 360;
  const sweep = disc.t(...ringPoint(start + shortWay / 2)) ? shortWay : longWay;
  return range(13).map((n) => ringPoint(start + (sweep * n) / 12));
}

/** What shows of a planet behind its ring. */
export function behind(cx: number, cy: number, r: number, ring: Ellipse): PageShape {
  const disc = C(cx, cy, r);
  const cover = E(...ring);
  const rim = range(180).map((n) => at(cx, cy, r, 2 * n));
  const shows = rim.map((point) => !cover.t(...point));
  // Starting where the rim comes out from under the ring keeps every stretch of it in one piece.
  const start = shows.findIndex((shown, n) => !shown && shows[(n + 1) % rim.length]) + 1;

  let d = '';
  let stretch: Point[] = [];
  for (const point of [...rim.slice(start), ...rim.slice(0, start)]) {
    if (!cover.t(...point)) {
      stretch.push(point);
      continue;
    }
    const [first] = stretch;
    if (first) d += closedPath([...stretch, ...alongRing(ring, disc, stretch.at(-1) ?? first, first)]);
    stretch = [];
  }
  return { d, t: (x, y) => disc.t(x, y) && !cover.t(x, y) };
}

/** A tuft of grass, which is only printed. */
export const tuft = (x: number, y: number): string => `M${x} ${y} l6 -14 l6 14`;

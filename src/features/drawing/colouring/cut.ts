import { range } from '@/foundation/range';
import { sumOf } from '@/foundation/sum';
import { rounded, turned } from '../kit/geometry';
import { between, distance, segmentsOf, type Point } from '../kit/points';
import { C, closedPath, E, H, poly, type PageRegion, type PageShape } from './shapes';

const CURVE_SAMPLES = 240;
const SAMPLES_PER_CORNER = 24;
const HALVINGS = 30;

/** A shape whose outline can be walked: `at` goes once around it, clockwise, as `s` rises by 1. */
interface CuttableShape extends PageShape {
  /** How many samples of the outline are taken. */
  n: number;
  at: (s: number) => Point;
}

export function cE(cx: number, cy: number, rx: number, ry: number, rot = 0): CuttableShape {
  const at = (s: number) =>
    turned([rx * Math.cos(2 * Math.PI * s), ry * Math.sin(2 * Math.PI * s)], rot, cx, cy);
  return { ...E(cx, cy, rx, ry, rot), n: CURVE_SAMPLES, at };
}

export function cC(cx: number, cy: number, r: number): CuttableShape {
  return { ...cE(cx, cy, r, r), ...C(cx, cy, r) };
}

const edgesOf = (corners: readonly Point[]) => segmentsOf([...corners, ...corners.slice(0, 1)]);

export function cP(points: readonly Point[]): CuttableShape {
  const area = sumOf(edgesOf(points), ([[x1, y1], [x2, y2]]) => x1 * y2 - x2 * y1);
  const corners = area < 0 ? [...points].reverse() : points;
  const edges = edgesOf(corners);
  function at(s: number): Point {
    const along = (((s % 1) + 1) % 1) * edges.length;
    const edge = edges[Math.floor(along)];
    return edge ? between(...edge, along % 1) : [0, 0];
  }
  return { ...poly(corners), n: SAMPLES_PER_CORNER * corners.length, at };
}

/** One sampled point of an outline that is part of the result. */
interface Sample {
  point: Point;
  /** The next sample of the same outline, unless that is cut away. */
  next?: Sample;
  /** Whether the sample before it is cut away, so that a contour can come in here. */
  isEntry: boolean;
  /** Where the outline is cut, just after (1) or just before (−1) this sample. */
  crossing: (direction: 1 | -1) => Point;
}

/** Finds by bisection the last kept point on the outline between the parameters `kept` and `lost`. */
function lastKept(shape: CuttableShape, keeps: (point: Point) => boolean, kept: number, lost: number): Point {
  for (let halving = 0; halving < HALVINGS; halving++) {
    const middle = (kept + lost) / 2;
    if (keeps(shape.at(middle))) kept = middle;
    else lost = middle;
  }
  return rounded(shape.at(kept));
}

/** The samples of a shape's outline that stay. A hole's is walked backwards, so that it joins the base's. */
function keptSamples(shape: CuttableShape, base: CuttableShape, holes: readonly CuttableShape[]): Sample[] {
  const isBase = shape === base;
  const step = (isBase ? 1 : -1) / shape.n;
  const keeps = (point: Point) =>
    (isBase || base.t(...point)) && !holes.some((hole) => hole !== shape && hole.t(...point));

  const samples = range(shape.n).map((n): Sample | undefined => {
    const s = isBase ? n / shape.n : 1 - n / shape.n;
    const point = shape.at(s);
    if (!keeps(point)) return undefined;
    return {
      point,
      isEntry: false,
      crossing: (direction) => lastKept(shape, keeps, s, s + direction * step),
    };
  });
  return samples.flatMap((sample, n) =>
    sample ? Object.assign(sample, { next: samples[(n + 1) % shape.n], isEntry: !samples.at(n - 1) }) : [],
  );
}

function nearestTo(point: Point, samples: readonly Sample[]): Sample | undefined {
  return [...samples].sort((a, b) => distance(a.point, point) - distance(b.point, point))[0];
}

/** Follows the kept samples into closed contours, changing outline wherever one is cut. */
function trace(samples: readonly Sample[]): Point[][] {
  const entries = samples.filter(({ isEntry }) => isEntry);
  const visited = new Set<Sample>();

  function contourFrom(start: Sample): Point[] {
    const contour: Point[] = [];
    let sample: Sample | undefined = start;
    while (sample && !visited.has(sample)) {
      visited.add(sample);
      contour.push(rounded(sample.point));
      if (sample.next) {
        sample = sample.next;
        continue;
      }
      const exit: Point = sample.crossing(1);
      sample = nearestTo(exit, entries);
      contour.push(exit);
      if (sample) contour.push(sample.crossing(-1));
    }
    return contour;
  }

  return samples.map(contourFrom).filter((contour) => contour.length > 0);
}

/**
 * The base less its holes, with a new outline, so that a hole that bites into the edge leaves a clean notch.
 * `extra` are holes that lie wholly inside.
 */
export function cut(base: CuttableShape, holes: CuttableShape[], extra: PageShape[] = []): PageRegion {
  const samples = [base, ...holes].flatMap((shape) => keptSamples(shape, base, holes));
  const traced = { d: trace(samples).map(closedPath).join(''), t: H(base, ...holes).t };
  return H(traced, ...extra);
}

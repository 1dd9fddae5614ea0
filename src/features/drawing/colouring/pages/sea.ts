/*
 * Builds an underwater page on a wavy floor of 41 points. Weeds, corals and the mound get the
 * stretch of floor below them from foot and use it as their own bottom edge, so they meet the sand
 * without gap or overlap. The striped fish come from one function that slices an ellipse by angle,
 * scaled and mirrored for each. sea() lists the sand first, then what stands on it, then what
 * swims.
 */
import { clamp } from '@/foundation/clamp';
import { range } from '@/foundation/range';
import { arc, at, degrees, r1, rounded } from '../../kit/geometry';
import { pathOf, type Point } from '../../kit/points';
import { dome, star, wave } from '../figures';
import { C, E, H, inlaid, poly, solids, type PageArt, type PageRegion, type PageShape } from '../shapes';

const SWELL_STEP = 25;
/**
 * Stays between y = 602 and 622, so anything inlaid in the sand must lie below 622.
 */
const swellAt = (step: number) => r1(612 + 10 * Math.sin((SWELL_STEP * step) / 70));
const seabed = () => range(41).map((step): Point => [SWELL_STEP * step, swellAt(step)]);

/** The floor's height at x, between two of its points. */
function yAt(x: number): number {
  // The cap makes x = 1000 the end of the last piece, from step 39 to 40. Heights follow a
  // straight line between points because the sand's edges are straight: x = 49 lies between 25 and
  // 50, at about 618.5.
  const step = Math.min(39, Math.floor(x / SWELL_STEP));
  const rise = swellAt(step + 1) - swellAt(step);
  return r1(swellAt(step) + (rise * (x - SWELL_STEP * step)) / SWELL_STEP);
}

/** The floor under something that stands on it, from right to left, and the height of its highest point. */
function foot(left: number, right: number) {
  // Strictly between the ends, which are added below, so that no point comes twice.
  const under = seabed().filter(([x]) => x > left && x < right);
  const floor: Point[] = [[right, yAt(right)], ...under.reverse(), [left, yAt(left)]];
  return { floor, base: Math.min(...floor.map(([, y]) => y)) };
}

function weed(x: number, height: number, phase: number): PageShape {
  const { floor, base } = foot(x - 13, x + 13);
  // The 26 is the foot's full width, 13 on either side of x.
  return poly([...floor, ...wave(x, base, height, 26, -1, 16, phase)]);
}

function coral(x: number, scale: number): PageShape {
  const { floor, base } = foot(x - 15 * scale, x + 15 * scale);
  const tip = (u: number, v: number, r: number) => arc(u, v, r, r, 180, 360, 4);
  // Measured from the middle of the foot before scaling, with up as negative. They run from −15 to
  // 15, the two ends of the foot, against the floor's direction, so the outline closes without
  // crossing itself.
  const branches: Point[] = [
    [-15, 0],
    [-15, -60],
    [-50, -95],
    ...tip(-42.5, -150, 7.5),
    [-35, -103],
    [-8, -78],
    ...tip(0, -135, 8),
    [8, -82],
    [35, -108],
    ...tip(42.5, -165, 7.5),
    [50, -100],
    [15, -60],
    [15, 0],
  ];
  return poly([...floor, ...branches.map(([u, v]) => rounded([x + u * scale, base + v * scale]))]);
}

function mound(): PageShape {
  const { floor, base } = foot(420, 520);
  return poly([...floor, ...arc(470, base, 50, 45, 180, 360, 16)]);
}

/** Head, four stripes, eye, tail and fin. It faces right when `dir` is 1. */
function stripedFish(cx: number, cy: number, rx: number, ry: number, dir: 1 | -1): PageRegion[] {
  /** Along the body, from 1 at the snout to −1 at the tail. */
  const xAt = (place: number) => r1(cx + dir * place * rx);
  // acos gives NaN outside −1 to 1, where rounding of x could take the ratio.
  const angleAt = (x: number) => degrees(Math.acos(clamp((x - cx) / rx, -1, 1)));

  function edges(from: number, to: number) {
    // Sorting by x lets the same arcs serve both directions. The back then runs left to right and
    // the belly right to left, which closes a band. The big fish's head goes from x = 310 to 364,
    // so its angles are 180 and about 123.
    const left = angleAt(Math.min(xAt(from), xAt(to)));
    const right = angleAt(Math.max(xAt(from), xAt(to)));
    return {
      back: arc(cx, cy, rx, ry, 360 - left, 360 - right, 8),
      belly: arc(cx, cy, rx, ry, right, left, 8),
    };
  }
  function band(from: number, to: number) {
    const { back, belly } = edges(from, to);
    return poly([...back, ...belly]);
  }

  const eye = C(xAt(0.7), cy - 0.25 * ry, 0.16 * ry);
  // Counts outwards from the tail end, away from the head, in shares of rx: for the big fish 0.5
  // gives 550 + 60 = 610.
  const tailPoint = (out: number, down: number) => rounded([xAt(-1) - out * dir * rx, cy + down * ry]);
  const tail = poly([tailPoint(0, 0), tailPoint(0.5, -0.65), tailPoint(0.3, 0), tailPoint(0.5, 0.65)]);
  const fin = poly([...edges(0.35, -0.25).back, [xAt(-0.3), r1(cy - 1.5 * ry)]]);
  // Each band starts where the one before it ends, and the first at the head's 0.55, so neighbours
  // share an edge.
  const stripes = [band(0.55, 0.32), band(0.32, -0.1), band(-0.1, -0.3), band(-0.3, -1)];
  return [H(band(1, 0.55), eye), ...solids(...stripes, eye, tail, fin)];
}

const shell = (x: number, y: number, r: number) => poly([[x, y], ...arc(x, y, r, r, 205, 335)]);

function ribs(x: number, y: number, length: number, firstDeg: number): string[] {
  return range(7).map((n) => pathOf([x, y, ...at(x, y, length, firstDeg + 30 * n)]));
}

export function sea(): PageArt {
  // The last two corners are the bottom corners of the page and turn the floor line into an area.
  const sand = poly([...seabed(), [1000, 700], [0, 700]]);
  const tentacles = range(4).map((n) => poly(wave(528 + 23 * n, 120, 95, 14, 1, 8, n)));
  const regions = [
    // The sand, with two shells, a starfish and a stone.
    ...inlaid(sand, shell(150, 678, 36), shell(820, 685, 30), star(570, 660, 32), E(380, 670, 38, 16)),
    ...solids(
      weed(62, 230, 0),
      weed(862, 180, 2),
      weed(950, 260, 4),
      coral(250, 1.2),
      coral(700, 1),
      mound(),
    ),
    ...stripedFish(430, 300, 120, 70, -1),
    ...stripedFish(780, 200, 80, 48, 1),
    ...stripedFish(160, 120, 60, 36, 1),
    ...solids(C(280, 250, 10), C(300, 212, 13), C(282, 172, 9)), // the big fish's bubbles
    ...solids(C(885, 160, 10), C(905, 118, 14), C(888, 76, 9)), // the middle one's
    ...inlaid(dome(560, 120, 55, 50, 16), C(540, 96, 8), C(580, 90, 6)), // jellyfish
    ...solids(...tentacles),
  ];
  const ripples = [
    'M440 590 Q455 575 470 590 Q485 605 500 590',
    'M445 610 Q460 598 475 610 Q490 622 505 608',
  ];
  const mouths = ['M315 315 Q325 322 335 316', 'M856 210 Q848 216 840 212', 'M214 128 Q208 133 202 130'];
  return { regions, lines: [...ribs(150, 678, 34, 175), ...ribs(820, 685, 28, 182), ...ripples, ...mouths] };
}

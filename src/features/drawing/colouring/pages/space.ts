/*
 * Builds a space page with one helper for each larger object, to which space() adds a moon, a
 * small planet and stars. Parts of an object share edges or fill each other's holes, so that they
 * meet without overlapping. The tilted rocket is laid out in coordinates of its own, which rk and
 * rc carry over to the page.
 */
import { arc, at, rounded, turned } from '../../kit/geometry';
import type { Point } from '../../kit/points';
import { behind, hband, star } from '../figures';
import { C, E, H, inlaid, poly, S, solids, type PageArt, type PageRegion } from '../shapes';

function ringedPlanet(): PageRegion[] {
  // Goes to both the planet and the ring, so that they agree on the ring's rim. The smaller
  // ellipses share its centre and tilt and split it into two bands around an inner area, which is
  // a region too.
  const outer = [810, 520, 175, 42, -15] as const;
  const middle = E(810, 520, 148, 30, -15);
  const inner = E(810, 520, 120, 19, -15);
  return [S(behind(810, 520, 85, outer)), H(E(...outer), middle), ...inlaid(middle, inner)];
}

function stripedPlanet(): PageRegion[] {
  // The stripes cover 430 to 650, the planet's full height of 540 ± 110, and each starts where the
  // last one ends.
  const stripe = (top: number, bottom: number) => hband(150, 540, 110, 110, top, bottom);
  // Reaches from y = 567 to 593, inside the stripe from 560 to 600 that has it as a hole.
  const spot = E(185, 580, 30, 13);
  return [
    ...solids(stripe(430, 480), stripe(480, 520), stripe(520, 560)),
    H(stripe(560, 600), spot),
    ...solids(stripe(600, 650), spot),
  ];
}

function saucer(): PageRegion[] {
  const lights = [110, 150, 190, 230, 270].map((x) => C(x, 156, 9));
  // The dome's base follows the hull: at 300° the hull is at x = 190 + 55 and y = 150 − 26, which
  // is (245, 124), where the dome's own arc ends. The beam likewise starts along the hull's
  // underside, from 60° to 120°.
  return [
    S(poly([...arc(190, 124, 55, 50, 180, 360), ...arc(190, 150, 110, 30, 300, 240, 6)])), // dome
    ...inlaid(E(190, 150, 110, 30), ...lights),
    S(poly([...arc(190, 150, 110, 30, 60, 120, 6), [80, 330], [300, 330]])), // beam
  ];
}

/** The rocket is laid out upright around its middle, and then tilted into its place. */
const tilted = (point: Point) => rounded(turned(point, 35, 480, 360));
/**
 * Corners that two parts share get the same turn and so still coincide. The nose's tip at (0,
 * −200) lands at about (594.7, 196.2).
 */
const rk = (corners: Point[]) => poly(corners.map(tilted));
/**
 * Turning keeps lengths, so the radius stays as it is.
 */
const rc = (x: number, y: number, r: number) => C(...tilted([x, y]), r);

function tiltedRocket(): PageRegion[] {
  const flame = rk([
    [-45, 145],
    [-62, 205],
    [-25, 190],
    [0, 262],
    [25, 190],
    [62, 205],
    [45, 145],
  ]);
  // The parts are stacked by y: nose from −200 to −90, body to 70, bands to 92 and 120, nozzle to
  // 145, then the flame.
  return [
    S(
      rk([
        [-60, -90],
        [-52, -135],
        [-30, -175],
        [0, -200],
        [30, -175],
        [52, -135],
        [60, -90],
      ]),
    ), // nose
    ...inlaid(
      rk([
        [-60, -90],
        [60, -90],
        [60, 70],
        [-60, 70],
      ]),
      rc(0, -35, 26),
      rc(0, 30, 16),
    ), // body
    S(
      rk([
        [-60, 70],
        [60, 70],
        [60, 92],
        [-60, 92],
      ]),
    ), // first band
    S(
      rk([
        [-60, 92],
        [60, 92],
        [60, 120],
        [-60, 120],
      ]),
    ), // second band
    S(
      rk([
        [-60, 30],
        [-110, 150],
        [-60, 120],
      ]),
    ), // left fin
    S(
      rk([
        [60, 30],
        [110, 150],
        [60, 120],
      ]),
    ), // right fin
    S(
      rk([
        [-40, 120],
        [40, 120],
        [50, 145],
        [-50, 145],
      ]),
    ), // nozzle
    ...inlaid(
      flame,
      rk([
        [-25, 145],
        [0, 218],
        [25, 145],
      ]),
    ),
  ];
}

function comet(): PageRegion[] {
  const out = (r: number, deg: number) => at(690, 215, r, deg);
  // Runs back from 348° to 312° because the arc before it ends on the 348° side. That arc goes to
  // 420°, not 60°, to pass through 330°, the middle of the tail.
  const tailEnd = [out(140, 348), out(95, 338), out(135, 330), out(95, 322), out(140, 312)];
  return solids(C(690, 215, 20), poly([...arc(690, 215, 20, 20, 240, 420, 10), ...tailEnd]));
}

export function space(): PageArt {
  const regions = [
    ...ringedPlanet(),
    ...stripedPlanet(),
    ...inlaid(C(880, 110, 55), C(860, 95, 13), C(902, 128, 9), C(893, 80, 7)), // moon and craters
    ...saucer(),
    ...tiltedRocket(),
    ...comet(),
    S(C(420, 640, 28)), // small planet
    ...solids(star(40, 280, 18), star(330, 60, 22), star(560, 55, 20), star(430, 170, 14), star(760, 55, 18)),
    ...solids(
      star(650, 330, 16),
      star(960, 290, 18),
      star(330, 655, 16),
      star(560, 640, 20),
      star(40, 410, 14),
    ),
  ];
  const smallPlanetStripes = ['M405 628 Q420 622 436 630', 'M402 650 Q420 658 438 648'];
  return { regions, lines: smallPlanetStripes };
}

/*
 * Builds a page of a steam train, with a helper each for track, engine, tender, coach and sky.
 * RAIL_TOP ties them together: the rail is drawn there and the wheels are placed from it.
 * Couplings fill the gaps between the bodies, so moving one vehicle means changing them too.
 */
import { range } from '@/foundation/range';
import { arc } from '../../kit/geometry';
import type { Point } from '../../kit/points';
import { cloud, dome, tuft } from '../figures';
import { C, H, inlaid, poly, rect, rings, S, solids, type PageArt, type PageRegion } from '../shapes';

const RAIL_TOP = 575;

/**
 * The centre is one radius above the rail, so a wheel of any size stands on it: a radius of 35
 * gives y = 540 and a hub of 14.
 */
const wheel = (x: number, r: number) => rings(x, RAIL_TOP - r, r, 0.4 * r);

function track(): PageRegion[] {
  // Used for the holes in the grass and for the rings that fill them, which must match.
  const flowers: Point[] = [
    [150, 650],
    [700, 655],
  ];
  return [
    H(rect(0, 600, 1000, 100), ...flowers.map((flower) => C(...flower, 22))), // grass
    ...flowers.flatMap((flower) => rings(...flower, 22, 9)),
    S(rect(0, RAIL_TOP, 1000, 10)),
    S(...range(20).map((n) => rect(10 + 50 * n, 585, 30, 15))), // sleepers
  ];
}

function engine(): PageRegion[] {
  // Takes two x values instead of a width, so that each section can start where the last one ends.
  // Together they reach from the cab at 640 to the front at 850.
  const section = (left: number, right: number) => rect(left, 385, right - left, 100);
  const boiler = [
    section(640, 690),
    section(690, 705),
    section(705, 780),
    section(780, 795),
    section(795, 850),
  ];
  return [
    ...inlaid(rect(520, 340, 120, 165), rect(545, 370, 70, 60)), // cab and window
    S(rect(505, 320, 150, 20)), // roof
    ...solids(...boiler),
    S(rect(850, 375, 30, 110)), // front
    S(rect(855, 350, 20, 25)), // lamp
    S(
      poly([
        [805, 385],
        [835, 385],
        [845, 320],
        [795, 320],
      ]),
    ), // chimney
    S(rect(788, 305, 64, 15)), // its rim
    S(dome(725, 385, 25, 25)),
    S(rect(640, 485, 240, 20)), // running board
    S(
      poly([
        [880, 485],
        [900, 485],
        [935, 572],
        [890, 572],
      ]),
    ), // cowcatcher
    ...[600, 690, 780].flatMap((x) => wheel(x, 35)),
    ...wheel(860, 25),
  ];
}

function tender(): PageRegion[] {
  const coal = poly([
    [385, 400],
    [395, 380],
    [415, 372],
    [435, 383],
    [455, 368],
    [475, 378],
    [490, 375],
    [495, 400],
  ]);
  // These reach from the tender's side at 500 to the cab at 520, and from the coach's end at 350
  // to the tender at 380.
  const couplings = solids(rect(500, 480, 20, 10), rect(350, 480, 30, 10));
  return [S(rect(380, 400, 120, 110)), S(coal), ...wheel(410, 25), ...wheel(470, 25), ...couplings];
}

function coach(): PageRegion[] {
  const windows = [85, 175, 265].map((x) => rect(x, 405, 60, 50));
  return [
    ...inlaid(rect(60, 380, 290, 130), ...windows),
    S(poly([[50, 380], ...arc(205, 380, 155, 30, 180, 360, 16), [360, 380]])), // roof
    ...[100, 160, 250, 310].flatMap((x) => wheel(x, 25)),
  ];
}

function sky(): PageRegion[] {
  // The puffs grow with distance from the chimney but stay apart: the first two centres are about
  // 62 apart, while their radii add up to 46.
  const smoke = [C(800, 262, 20), C(760, 215, 26), C(700, 160, 32), C(620, 110, 38)];
  return solids(
    ...smoke,
    C(120, 100, 50), // sun
    cloud([380, 110, 28], [420, 92, 36], [460, 112, 28]),
    cloud([900, 150, 26], [935, 135, 32], [970, 152, 24]),
  );
}

export function train(): PageArt {
  // Joins the centres of the three big wheels, at RAIL_TOP − 35 = 540. The numbers are written
  // out, so they do not follow a change to RAIL_TOP or to the wheels.
  const couplingRod = 'M600 540 H780';
  return {
    regions: [...track(), ...engine(), ...tender(), ...coach(), ...sky()],
    lines: [couplingRod, tuft(260, 690), tuft(520, 680), tuft(880, 690)],
  };
}

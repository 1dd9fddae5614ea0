/*
 * Builds a castle from four groups joined in a fixed order: ground, wall, towers and sky. A
 * region's index is its place in the joined list, so one more shape in a group shifts every group
 * after it.
 */
import { range } from '@/foundation/range';
import { arc, at } from '../../kit/geometry';
import type { Point } from '../../kit/points';
import { arch, cloud } from '../figures';
import { C, E, H, inlaid, poly, rect, rings, S, solids, type PageArt, type PageRegion } from '../shapes';

function ground(): PageRegion[] {
  const path = poly([
    [450, 600],
    [550, 600],
    [600, 700],
    [400, 700],
  ]);
  const flowers: Point[] = [
    [80, 648],
    [250, 662],
    [750, 662],
    [920, 648],
  ];
  // Each flower gives two regions, so this group has 1 + 1 + 4 × 2 = 10 and the wall starts at
  // index 10.
  return [
    H(rect(0, 600, 1000, 100), path, ...flowers.map((flower) => C(...flower, 22))),
    S(path),
    ...flowers.flatMap((flower) => rings(...flower, 22, 9)),
  ];
}

function wall(): PageRegion[] {
  // The round top has its centre at (440 + 60, 400 + 60) = (500, 460) and a radius of 60. The two
  // leaves below repeat these numbers, so they must change along with the gate.
  const gate = arch(440, 400, 120, 200, 24);
  const windows = [arch(320, 390, 50, 80), arch(630, 390, 50, 80)];
  const stonePlaces: Point[] = [
    [300, 510],
    [395, 565],
    [400, 430],
    [600, 430],
    [615, 555],
    [700, 505],
  ];
  const stones = stonePlaces.map((place) => E(...place, 22, 12));
  // The gap from 420 to 590 makes room for the middle tower, which spans 420 to 580 and ends at
  // the wall's top, 330.
  const battlements = [270, 330, 390, 590, 630, 690].map((x) => rect(x, 300, 30, 30));
  return [
    H(rect(260, 330, 480, 270), gate, ...windows, ...stones),
    S(poly([[440, 600], ...arc(500, 460, 60, 60, 180, 270), [500, 600]])), // the gate's left leaf
    S(poly([[500, 600], ...arc(500, 460, 60, 60, 270, 360), [560, 600]])), // and its right one
    ...solids(...windows, ...stones, ...battlements),
  ];
}

function towers(): PageRegion[] {
  const leftWindows = [arch(175, 270, 40, 60), arch(175, 420, 40, 60)];
  const rightWindows = [arch(785, 270, 40, 60), arch(785, 420, 40, 60)];
  return [
    H(rect(130, 220, 130, 380), ...leftWindows),
    H(rect(740, 220, 130, 380), ...rightWindows),
    ...solids(...leftWindows, ...rightWindows),
    S(
      poly([
        [115, 220],
        [195, 80],
        [275, 220],
      ]),
    ), // left roof
    S(
      poly([
        [725, 220],
        [805, 80],
        [885, 220],
      ]),
    ), // right roof
    ...inlaid(rect(420, 180, 160, 150), arch(445, 200, 36, 56), arch(519, 200, 36, 56)), // middle tower
    S(
      poly([
        [400, 180],
        [500, 60],
        [600, 180],
      ]),
    ), // its roof
    S(
      poly([
        [195, 30],
        [245, 45],
        [195, 60],
      ]),
    ), // left flag
    S(
      poly([
        [805, 30],
        [855, 45],
        [805, 60],
      ]),
    ), // right flag
    S(
      poly([
        [500, 15],
        [555, 30],
        [500, 45],
      ]),
    ), // middle flag
  ];
}

function sky(): PageRegion[] {
  // The base's corners are 46 from the sun's centre and its middle 46 × cos 12° ≈ 45, so a ray
  // clears the sun's radius of 38.
  const ray = (deg: number) =>
    poly([at(75, 75, 46, deg - 12), at(75, 75, 72, deg), at(75, 75, 46, deg + 12)]);
  return solids(
    C(75, 75, 38), // sun
    ...range(8).map((n) => ray(45 * n)),
    cloud([330, 95, 28], [370, 78, 36], [410, 98, 28]),
    cloud([640, 98, 28], [680, 78, 36], [720, 95, 28]),
  );
}

export function castle(): PageArt {
  const flagPoles = ['M195 80V30', 'M805 80V30', 'M500 60V15'];
  // At 30 from the gate's centre line the arch rises √(60² − 30²) ≈ 52 above 460, hence the start
  // at 408.
  const planks = ['M470 408V600', 'M530 408V600'];
  const tufts = [120, 330, 660, 860].map((x) => `M${x} 690l8 -18l8 18`);
  return {
    regions: [...ground(), ...wall(), ...towers(), ...sky()],
    lines: [...flagPoles, ...planks, ...tufts],
  };
}

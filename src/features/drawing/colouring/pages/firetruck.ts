/*
 * Builds a colouring page of a fire engine on a road, with a hydrant and a traffic cone. Helpers
 * return runs of regions, which firetruck() strings together from the road up to the clouds.
 * Wheels, hydrant and cone all end at y = 567, where the road begins.
 */
import { range } from '@/foundation/range';
import { arc, r1 } from '../../kit/geometry';
import type { Point } from '../../kit/points';
import { cloud, dome } from '../figures';
import { C, H, inlaid, poly, rect, rings, S, solids, type PageArt, type PageRegion } from '../shapes';

function truck(): PageRegion[] {
  const cab = poly([
    [640, 280],
    [740, 280],
    [810, 380],
    [820, 385],
    [820, 420],
    [640, 420],
  ]);
  const cabWindow = poly([
    [660, 300],
    [730, 300],
    [785, 375],
    [660, 375],
  ]);
  const lockers = [rect(150, 320, 140, 85), rect(310, 320, 140, 85)];
  // Runs from right to left over the wheel, as the body's bottom edge does, hence also the order
  // 740, 360, 250 below. The arches round 360 and 250 stay 10 apart, at 310 and 300.
  const wheelArch = (x: number): Point[] => [[x + 50, 520], ...arc(x, 520, 50, 50, 360, 180), [x - 50, 520]];
  const lowerBody = poly([
    [120, 445],
    [820, 445],
    [820, 520],
    ...[740, 360, 250].flatMap(wheelArch),
    [120, 520],
  ]);
  // Gaps of 32 every 42 leave rungs 10 wide. They are holes and not regions, so they take no
  // colour.
  const rungGaps = range(11).map((n) => rect(150 + 42 * n, 268, 32, 18));
  return [
    ...inlaid(cab, cabWindow, rect(670, 390, 26, 10), C(805, 405, 10)), // with its handle and headlight
    H(rect(120, 300, 520, 120), ...lockers, C(540, 362, 40)), // rear body
    ...solids(...lockers),
    ...rings(540, 362, 40, 15), // hose reel
    S(rect(120, 420, 700, 25)), // stripe
    S(lowerBody),
    ...solids(dome(670, 280, 16, 16), dome(715, 280, 16, 16)), // warning lights
    S(rect(820, 470, 25, 40)), // bumper
    H(rect(140, 262, 482, 30), ...rungGaps), // ladder
    S(rect(200, 292, 14, 8), rect(560, 292, 14, 8)), // its mounts
    ...[250, 360, 740].flatMap((x) => rings(x, 525, 42, 22, 8)), // wheels
  ];
}

function hydrant(): PageRegion[] {
  // One region of two pieces, so both outlets take the same colour.
  const outlets = S(rect(870, 505, 20, 16), rect(930, 505, 20, 16));
  return [S(dome(910, 480, 26, 22)), S(rect(890, 480, 40, 75)), outlets, S(rect(882, 555, 56, 12))];
}

/** One band of the traffic cone. */
function cone(top: number, bottom: number): PageRegion {
  // Half the cone's width grows from 0 at y = 460 to 30 at y = 555. Bands that meet at 490 both
  // get about 60.5 and 79.5 there, so no gap opens.
  const side = (y: number, which: 1 | -1): Point => [70 + which * r1(30 * ((y - 460) / 95)), y];
  return S(poly([side(top, -1), side(top, 1), side(bottom, 1), side(bottom, -1)]));
}

export function firetruck(): PageArt {
  const laneDashes = range(5).map((n) => rect(40 + 200 * n, 628, 110, 14));
  const regions = [
    ...inlaid(rect(0, 567, 1000, 133), ...laneDashes), // road
    ...truck(),
    ...hydrant(),
    cone(460, 490),
    cone(490, 515),
    cone(515, 555),
    S(rect(30, 555, 80, 12)), // the cone's foot
    S(C(880, 90, 45)), // sun
    S(cloud([130, 110, 28], [170, 92, 36], [210, 112, 28])),
    S(cloud([420, 130, 26], [458, 115, 32], [496, 132, 26])),
  ];
  const seam = 'M640 300 V420';
  const lockerHandles = ['M220 362 h20', 'M380 362 h20'];
  return { regions, lines: [seam, ...lockerHandles] };
}

/*
 * Builds a colouring page of a house beside a tree, with parts that share their edges, except for
 * the trunk, which is cut along the crown.
 */
import { cC, cP, cut } from '../cut';
import { cloud } from '../figures';
import { C, H, inlaid, poly, rect, S, type PageArt } from '../shapes';

export function house(): PageArt {
  // Its lowest point is y = 470 and the trunk starts at 466, so they overlap.
  const crown = cC(850, 380, 90);
  // The chimney's foot follows the roof, which falls 160 in 220: about 184 at x = 560 and 220 at x
  // = 610.
  const regions = [
    S(rect(0, 600, 1000, 100)), // ground
    H(C(150, 120, 70)), // sun
    S(cloud([780, 110, 40], [830, 90, 50], [880, 115, 40])),
    S(
      poly([
        [560, 120],
        [610, 120],
        [610, 220],
        [560, 184],
      ]),
    ), // chimney
    S(
      poly([
        [280, 300],
        [500, 140],
        [720, 300],
      ]),
    ), // roof
    // The wall, its door and its two windows.
    ...inlaid(
      rect(300, 300, 400, 300),
      rect(450, 430, 100, 170),
      rect(330, 340, 90, 80),
      rect(580, 340, 90, 80),
    ),
    cut(
      cP([
        [830, 466],
        [870, 466],
        [870, 600],
        [830, 600],
      ]),
      [crown],
    ), // trunk
    S(crown),
  ];
  return { regions, lines: [] };
}

/*
 * Builds a colouring page of a fish between bubbles and seaweed; outlines that overlap go to cut
 * along with the outlines they meet.
 */
import type { Point } from '../../kit/points';
import { cE, cP, cut } from '../cut';
import { C, poly, rect, S, solids, type PageArt } from '../shapes';

export function fish(): PageArt {
  // Its left end is at x = 190, so the tail, whose point is at 200, overlaps it.
  const body = cE(450, 350, 260, 160);
  const eye = C(600, 310, 32);
  // Used twice, to cut the body and as a region, so both follow the same corners. Its tip at y =
  // 520 sticks out of the body, while the eye lies wholly inside.
  const lowerFin: Point[] = [
    [420, 420],
    [470, 520],
    [520, 430],
  ];
  const regions = [
    S(rect(0, 620, 1000, 80)), // sea floor
    cut(body, [cP(lowerFin)], [eye]),
    S(eye),
    cut(
      cP([
        [200, 350],
        [60, 220],
        [90, 350],
        [60, 480],
      ]),
      [body],
    ), // tail
    cut(
      cP([
        [400, 200],
        [470, 110],
        [540, 205],
      ]),
      [body],
    ), // top fin
    S(poly(lowerFin)),
    ...solids(C(780, 230, 22), C(830, 160, 30), C(800, 80, 18)), // bubbles
    S(
      poly([
        [880, 620],
        [860, 470],
        [900, 380],
        [880, 300],
        [915, 380],
        [900, 470],
        [920, 620],
      ]),
    ), // seaweed
  ];
  const mouth = 'M640 380 Q680 390 700 360';
  const stripes = ['M330 260 Q300 350 330 440', 'M380 250 Q350 350 380 450'];
  return { regions, lines: [mouth, ...stripes] };
}

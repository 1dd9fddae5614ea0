/*
 * Builds a butterfly in layers: the body is cut out of the upper wings, and the body and the upper
 * wing out of the lower ones.
 */
import { cE, cut } from '../cut';
import { C, solids, type PageArt } from '../shapes';

export function butterfly(): PageArt {
  const body = cE(500, 360, 28, 170);
  const leftWing = cE(370, 260, 150, 120, -20);
  const rightWing = cE(630, 260, 150, 120, 20);
  const spots = [C(340, 250, 40), C(660, 250, 40), C(400, 460, 30), C(600, 460, 30)] as const;
  // Each spot is a hole in its wing and also a region of its own, so both uses must share one
  // circle.
  const regions = [
    cut(leftWing, [body], [spots[0]]),
    cut(rightWing, [body], [spots[1]]),
    cut(cE(400, 450, 110, 90, 25), [body, leftWing], [spots[2]]), // lower left wing
    cut(cE(600, 450, 110, 90, -25), [body, rightWing], [spots[3]]), // lower right wing
    ...solids(...spots, body),
    ...solids(C(150, 620, 40), C(850, 620, 40)), // the corners
  ];
  const antennae = ['M490 200 Q460 120 420 100', 'M510 200 Q540 120 580 100'];
  return { regions, lines: antennae };
}

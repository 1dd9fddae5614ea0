/*
 * Builds a garden page: fence, flowers and apple tree stand on the grass line at y = 560, with a
 * snail and a ladybug below it. The grass has holes where the animals are, and later regions with
 * matching outlines fill them. Stems and trunk are shaped to meet both the grass line and the
 * heads or crown above.
 */
import { range } from '@/foundation/range';
import { arc, at } from '../../kit/geometry';
import type { Point } from '../../kit/points';
import { cloud, dome, leaf, tuft } from '../figures';
import { C, H, inlaid, poly, rect, rings, S, solids, type PageArt, type PageRegion } from '../shapes';

function fence(): PageRegion[] {
  const picket = (x: number) =>
    poly([
      [x, 560],
      [x, 400],
      [x + 17, 380],
      [x + 34, 400],
      [x + 34, 560],
    ]);
  // Seven pieces of 14 fill the gaps between eight pickets: the first picket ends at 20 + 34 = 54
  // and the next starts at 68. Rails and pickets thus do not overlap.
  const rail = (y: number) => S(...range(7).map((n) => rect(54 + 48 * n, y, 14, 20)));
  return [...range(8).map((n) => S(picket(20 + 48 * n))), rail(430), rail(510)];
}

function sunflower(): PageRegion[] {
  // No petal points straight down, where the stem is.
  const directions = [0, 30, 60, 120, 150, 180, 210, 240, 270, 300, 330];
  // The top follows the head's rim: 45 × cos 79.8° is about 8, which meets the sides at 512 and
  // 528.
  const stem = poly([[528, 560], [512, 560], ...arc(520, 220, 45, 45, 100.2, 79.8, 4)]);
  return [
    ...directions.map((deg) => S(leaf(...at(520, 220, 45, deg), deg, 50, 26))),
    ...rings(520, 220, 45, 24),
    ...solids(stem, leaf(512, 440, 200, 85, 26), leaf(528, 400, 340, 80, 24)),
  ];
}

/** Head, stem and leaf. The leaf grows to the right when `side` is 1. */
function tulip(x: number, y: number, side: 1 | -1): PageRegion[] {
  const tips: Point[] = [
    [x - 25, y - 40],
    [x - 12, y - 20],
    [x, y - 50],
    [x + 12, y - 20],
    [x + 25, y - 40],
  ];
  // A stem height of 535 − y ends it at 560 wherever the head is: with y = 300 it starts at 325
  // and is 235 long.
  return solids(
    poly([...tips, ...arc(x, y, 25, 25, 0, 180, 10)]),
    rect(x - 5, y + 25, 10, 535 - y),
    leaf(x + 5 * side, 480, 270 + 40 * side, 70, 18),
  );
}

function appleTree(): PageRegion[] {
  const apples: Point[] = [
    [870, 270],
    [950, 260],
    [905, 330],
    [860, 340],
    [955, 335],
  ];
  // 80 × cos 75.5° is about 20, so the curved top meets the sides at 890 and 930.
  const trunk = poly([[930, 560], [890, 560], ...arc(910, 300, 80, 80, 104.5, 75.5, 4)]);
  return [...inlaid(C(910, 300, 80), ...apples.map((apple) => C(...apple, 12))), S(trunk)];
}

function ladybugWings(): PageRegion[] {
  const upperSpots = [C(405, 616, 8), C(435, 614, 7)];
  const lowerSpots = [C(406, 655, 7), C(436, 654, 8)];
  return [
    H(dome(420, 635, 38, 38, 16), ...upperSpots),
    H(poly(arc(420, 635, 38, 38, 0, 180, 16)), ...lowerSpots),
    ...solids(...upperSpots, ...lowerSpots),
  ];
}

export function garden(): PageArt {
  const snailBody = poly([
    [130, 656],
    [140, 644],
    [220, 644],
    [225, 620],
    [235, 606],
    [250, 604],
    [258, 615],
    [255, 635],
    [262, 656],
  ]);
  // 32 steps for the full circle match 16 for each wing, so the hole in the grass has the same
  // corners as the wings that fill it.
  const ladybugBody = poly(arc(420, 635, 38, 38, 0, 360, 32));
  // Touches the body at x = 458 without crossing it, since the holes in the grass must stay apart.
  const ladybugHead = C(473, 635, 15);
  const regions = [
    H(rect(0, 560, 1000, 140), C(180, 610, 34), snailBody, ladybugBody, ladybugHead), // grass
    ...fence(),
    S(C(80, 80, 45)), // sun
    S(cloud([330, 80, 30], [375, 65, 38], [420, 85, 30])),
    ...sunflower(),
    ...tulip(650, 300, -1),
    ...tulip(715, 260, 1),
    ...tulip(780, 320, 1),
    ...appleTree(),
    ...rings(180, 610, 34, 22, 10), // the snail's shell
    S(snailBody),
    ...ladybugWings(),
    S(ladybugHead),
  ];
  const snailFace = ['M245 606 L238 582', 'M252 605 L258 582', 'M232 640 Q240 646 250 640'];
  return { regions, lines: [...snailFace, tuft(640, 690), tuft(760, 680), tuft(90, 690)] };
}

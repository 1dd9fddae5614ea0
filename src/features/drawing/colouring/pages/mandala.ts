/*
 * Builds a mandala from nested discs round the page's middle. Each ring is a disc with the next
 * smaller disc and its ornaments as holes, and the ornaments then follow as regions of their own.
 * They sit at eight even angles, the spokes, or halfway between them, the gaps.
 */
import { range } from '@/foundation/range';
import { arc, at } from '../../kit/geometry';
import { leaf, star } from '../figures';
import { C, H, poly, S, solids, type PageArt, type PageShape } from '../shapes';

const CENTRE = [500, 350] as const;

const disc = (r: number) => C(...CENTRE, r);
const petal = (from: number, deg: number, len: number, width: number) =>
  leaf(...at(...CENTRE, from, deg), deg, len, width);

/** A half circle that stands on the outer rim. */
function scallop(deg: number): PageShape {
  // 290 × sin 5.6° is about 28, the half circle's radius, so the two curves meet. This one runs
  // backwards, so that the outline does not cross itself.
  const base = arc(...CENTRE, 290, 290, deg + 5.6, deg - 5.6, 4);
  return poly([...base, ...arc(...at(...CENTRE, 290, deg), 28, 28, deg - 90, deg + 90)]);
}

export function mandala(): PageArt {
  const spokes = range(8).map((n) => 45 * n);
  const gaps = spokes.map((deg) => deg + 22.5);
  const firstPetals = spokes.map((deg) => petal(38, deg, 80, 40));
  // Halfway between the rims at 125 and 170, so a dot of 15 stays clear of both.
  const dots = gaps.map((deg) => C(...at(...CENTRE, 147.5, deg), 15));
  // Called twice for each spoke, for the hole in the ring and for the region that fills it. It
  // ends at 285, inside the rim at 290.
  const bigPetal = (deg: number) => petal(170, deg, 115, 84);
  const innerPetal = (deg: number) => petal(195, deg, 65, 34);
  const smallPetals = gaps.map((deg) => petal(170, deg, 70, 40));
  const regions = [
    S(disc(38)),
    H(disc(125), disc(38), ...firstPetals),
    ...solids(...firstPetals),
    H(disc(170), disc(125), ...dots),
    ...solids(...dots),
    H(disc(290), disc(170), ...spokes.map(bigPetal), ...smallPetals),
    ...spokes.map((deg) => H(bigPetal(deg), innerPetal(deg))),
    ...solids(...spokes.map(innerPetal), ...smallPetals),
    ...range(12).map((n) => S(scallop(30 * n + 15))),
    ...solids(star(90, 90, 55), star(910, 90, 55), star(90, 610, 55), star(910, 610, 55)),
  ];
  return { regions, lines: [] };
}

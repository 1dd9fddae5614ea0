/*
 * Builds a colouring page of a rocket beside a ringed planet; fins and flame share edges with the
 * body instead of overlapping it.
 */
import { behind, star } from '../figures';
import { C, E, inlaid, poly, rect, S, solids, type PageArt } from '../shapes';

export function rocket(): PageArt {
  // Goes to both the planet and the ring, so that they agree on the ring's outline.
  const ring = [820, 520, 190, 40, -15] as const;
  // The fins lie against its sides at x = 420 and 580 and the flame against its base at y = 520,
  // so those corners must change along with these.
  const body = poly([
    [500, 60],
    [580, 220],
    [580, 520],
    [420, 520],
    [420, 220],
  ]);
  const regions = [
    S(behind(820, 520, 110, ring)), // planet
    S(E(...ring)),
    ...solids(star(150, 120, 40), star(300, 560, 30), star(880, 110, 35), star(120, 420, 25)),
    S(
      poly([
        [440, 520],
        [500, 660],
        [560, 520],
      ]),
    ), // flame
    S(
      poly([
        [420, 430],
        [360, 540],
        [420, 510],
      ]),
    ), // left fin
    S(
      poly([
        [580, 430],
        [640, 540],
        [580, 510],
      ]),
    ), // right fin
    ...inlaid(body, C(500, 280, 45), rect(440, 420, 120, 30)), // with its window and its band
  ];
  return { regions, lines: [] };
}

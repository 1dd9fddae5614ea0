/*
 * Builds a cat's face with the ears tucked behind the head, and two balls of wool beside it.
 */
import { cC, cP, cut } from '../cut';
import { C, E, inlaid, poly, solids, type PageArt } from '../shapes';

export function cat(): PageArt {
  const head = cC(500, 360, 230);
  const eyes = [E(410, 320, 35, 45), E(590, 320, 35, 45)];
  const nose = poly([
    [480, 400],
    [520, 400],
    [500, 425],
  ]);
  // The left ear's corners (300, 260) and (440, 190) lie about 224 and 180 from the head's centre,
  // inside its radius of 230, so just the part around the tip shows.
  const regions = [
    cut(
      cP([
        [300, 260],
        [320, 80],
        [440, 190],
      ]),
      [head],
    ), // left ear
    cut(
      cP([
        [700, 260],
        [680, 80],
        [560, 190],
      ]),
      [head],
    ), // right ear
    ...inlaid(head, ...eyes, nose),
    ...solids(C(150, 600, 60), C(850, 600, 60)), // balls of wool
  ];
  const mouth = ['M500 425 Q470 470 440 450', 'M500 425 Q530 470 560 450'];
  const whiskers = ['M300 400 L150 380', 'M300 420 L150 440', 'M700 400 L850 380', 'M700 420 L850 440'];
  const wool = ['M110 570 Q150 600 190 570', 'M810 630 Q850 600 890 630'];
  return { regions, lines: [...mouth, ...whiskers, ...wool] };
}

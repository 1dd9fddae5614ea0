/*
 * Builds a colouring page of a five-petalled flower and a butterfly; parts that overlap are cut
 * along their neighbours' outlines.
 */
import { cC, cE, cP, cut } from '../cut';
import { C, E, H, rect, S, solids, type PageArt } from '../shapes';

export function flower(): PageArt {
  const centre = cC(500, 255, 60);
  // The gap between these two is 8 wide and the stem 30, so both cut into it.
  const lowerPetals = [cC(560, 340, 56), cC(440, 340, 56)];
  // Neighbouring centres are at least 114 apart, more than twice 56, so petals do not touch each
  // other and need cutting by the centre alone.
  const petals = [cC(500, 160, 56), cC(590, 230, 56), ...lowerPetals, cC(410, 230, 56)];
  const butterflyBody = cE(175, 160, 8, 30);
  const leftWing = cE(150, 150, 40, 22, 20);
  const regions = [
    S(rect(0, 620, 1000, 80)), // ground
    cut(
      cP([
        [485, 330],
        [515, 330],
        [515, 620],
        [485, 620],
      ]),
      lowerPetals,
    ), // stem
    ...solids(E(420, 480, 70, 28, -30), E(580, 520, 70, 28, 30)), // leaves
    ...petals.map((petal) => cut(petal, [centre])),
    S(centre),
    H(C(850, 130, 60)), // sun
    cut(leftWing, [butterflyBody]),
    cut(cE(200, 150, 40, 22, -20), [butterflyBody, leftWing]), // right wing
    S(butterflyBody),
  ];
  return { regions, lines: [] };
}

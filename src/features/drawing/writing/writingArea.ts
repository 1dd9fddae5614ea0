import { pairsOf, type Point } from '../kit/points';
import type { Points } from '../records';
import type { LetterModel } from './letters';

export const WRITING_BOX = { w: 1000, h: 1050 };
/** Board units to a letter unit. */
export const LETTER_SCALE = 5;
export const AREA_WIDTH = WRITING_BOX.w / LETTER_SCALE;
const ABOVE_TOP_LINE = 35;

/** Where in the area, in letter units, a character's own origin lies. */
export const originOf = (model: LetterModel): Point => [(AREA_WIDTH - model.w) / 2, ABOVE_TOP_LINE];

export function inLetterUnits(boardPoints: Points, model: LetterModel): Point[] {
  const [x0, y0] = originOf(model);
  return pairsOf(boardPoints).map(([x, y]) => [x / LETTER_SCALE - x0, y / LETTER_SCALE - y0]);
}

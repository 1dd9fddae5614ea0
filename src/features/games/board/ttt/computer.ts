import { pickOne, type Random } from '@/foundation/random';
import { freeCells, line3, type Mark, type TttCells, type TttMove } from './rules';

/** The share of the easy computer's moves that it thinks about. */
const EASY_SEARCHES = 0.3;

const WIN = 1;
const DRAW = 0;

/**
 * Minimax: the best cell for `mark`, and its score. Ties go to the first cell, so a later sure win may be chosen over
 * a win now. `b` is changed and restored. The search stops early at a score of `enough` (alpha-beta pruning).
 */
function search(b: (Mark | '')[], mark: Mark, enough = WIN): { i: number; score: number } {
  let best = { i: -1, score: -Infinity };
  for (const i of freeCells(b)) {
    b[i] = mark;
    let score = DRAW;
    if (line3(b)) score = WIN;
    else if (b.includes('')) score = -search(b, mark === 'O' ? 'X' : 'O', Math.min(WIN, -best.score)).score;
    b[i] = '';

    if (score > best.score) best = { i, score };
    if (score >= enough) break;
  }
  return best;
}

export function tttCpu(b: TttCells, mode: string, random: Random = Math.random): TttMove {
  const thinks = mode === 'hard' || random() < EASY_SEARCHES;
  return { i: thinks ? search([...b], 'O').i : pickOne(freeCells(b), random) };
}

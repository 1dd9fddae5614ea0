import { pickOne, type Random } from '@/foundation/random';
import { cellAt, sameSquare, type Square } from '../squares';
import { firstBest } from '../turns';
import { allMoves, doMove, hasMove, inCheck, type ChessMove, type ChessState } from './moves';
import { colourOf, kindOf, opponent, VAL, type Kind } from './pieces';
import { attacked, type ChessCells } from './targets';

/** The share of the easy computer's moves that are picked at random. */
export const EASY_RANDOM = 0.6;

/** `taken` and `risked` are multiplied by the piece's value. */
const SCORE = { taken: 10, risked: -9, chance: 3, promotion: 80, mate: 1_000_000, stalemate: -50 };

function valueAt(b: ChessCells, square: Square): number {
  const kind = kindOf(cellAt(b, square));
  return kind ? VAL[kind] : 0;
}

function scoreOf(state: ChessState, { from, to }: ChessMove, random: Random): number {
  const next = doMove(state, from, to);
  let score = SCORE.taken * valueAt(state.b, to) + SCORE.chance * random();
  if (cellAt(state.b, from) === 'bp' && to[0] === 7) score += SCORE.promotion;
  if (attacked(next.b, ...to, 'w')) score += SCORE.risked * valueAt(next.b, to);
  if (!hasMove(next, 'w')) score += inCheck(next.b, 'w') ? SCORE.mate : SCORE.stalemate;
  return score;
}

/** Black's move. It looks only one move deep, so that a child can beat it. */
export function chessCpu(state: ChessState, level: string, random: Random = Math.random): ChessMove | null {
  const moves = allMoves(state, 'b');
  if (moves.length === 0) return null;
  if (level === 'easy' && random() < EASY_RANDOM) return pickOne(moves, random);
  return firstBest(moves, (move) => scoreOf(state, move, random));
}

/** The king has no value of its own, so it is ranked as the dearest attacker. */
const costOf = (kind: Kind) => VAL[kind] || 99;

/** The cheapest piece that may take the moved one where it lands. A king may not take what is defended. */
export function dangerAt(state: ChessState, from: Square, to: Square): Kind | null {
  const piece = cellAt(state.b, from);
  if (!piece) return null;
  const next = doMove(state, from, to);
  const threats = allMoves(next, opponent(colourOf(piece)))
    .filter((answer) => sameSquare(answer.to, to))
    .flatMap((answer) => kindOf(cellAt(next.b, answer.from)) ?? []);
  return threats.length > 0 ? firstBest(threats, (kind) => -costOf(kind)) : null;
}

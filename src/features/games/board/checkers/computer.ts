import { pickOne, type Random } from '@/foundation/random';
import type { FromTo } from '../squares';
import { ckSteps, CROWNING_ROW, landingOf, piecesOf, takenBy, type CheckersState } from './rules';

/** A jump if there is one, else a move to the far row, else any. It never stops a chain early. */
export function checkersCpu({ b, turn, chain }: CheckersState, random: Random = Math.random): FromTo {
  const pieces = chain ? [chain] : piecesOf(b, turn);
  const all = pieces.flatMap((from) => ckSteps(b, ...from, !!chain).map((step) => ({ from, step })));
  const jumps = all.filter(({ step }) => takenBy(step));
  const crownings = all.filter(({ step }) => step[0] === CROWNING_ROW[turn]);

  const { from, step } = pickOne([jumps, crownings].find((moves) => moves.length > 0) ?? all, random);
  return { from, to: landingOf(step) };
}

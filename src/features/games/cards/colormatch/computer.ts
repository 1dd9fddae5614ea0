import { pickOne, type Random } from '@/foundation/random';
import { COLS, type Col, type ColourMatchCard } from './colourCards';
import {
  drawCard,
  handOf,
  keepCard,
  nextOf,
  play,
  playable,
  type ColourMatchState,
  type Moved,
} from './colourMatchRules';

type CpuMove = 'draw' | 'pass' | { play: number; col?: Col };

/** With this few cards, the next player is close to winning. */
const DANGER_CARDS = 2;
/** Less than the step between two scores, so it only settles ties. */
const JITTER = 0.5;

/** The colour that the cards hold most of. */
export function bestCol(cards: readonly ColourMatchCard[], random?: Random): Col {
  const countOf = (col: Col) => cards.filter((card) => card.col === col).length;
  const most = Math.max(...COLS.map(countOf));
  const best = COLS.filter((col) => countOf(col) === most);
  return pickOne(best, random);
}

/** Rainbows are kept for last, and action cards for when the next player must be stopped. */
function scoreOf(state: ColourMatchState, card: ColourMatchCard): number {
  if (card.kind === 'wild') return 0;
  if (card.kind === 'num') return card.col === state.col ? 3 : 2;
  return handOf(state, nextOf(state)).length <= DANGER_CARDS ? 5 : 1;
}

export function cpuMove(state: ColourMatchState, random: Random = Math.random): CpuMove {
  const liking = (card: ColourMatchCard) => scoreOf(state, card) + random() * JITTER;
  const [card] = playable(state).sort((a, b) => liking(b) - liking(a));
  if (!card) return state.drew ? 'pass' : 'draw';
  if (card.kind !== 'wild') return { play: card.id };
  const rest = handOf(state).filter(({ id }) => id !== card.id);
  return { play: card.id, col: bestCol(rest, random) };
}

export function makeMove(state: ColourMatchState, move: CpuMove, random?: Random): Moved | null {
  if (move === 'draw') return drawCard(state, random);
  return move === 'pass' ? keepCard(state) : play(state, move.play, move.col, random);
}

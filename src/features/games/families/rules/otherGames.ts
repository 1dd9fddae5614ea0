import type { Random } from '@/foundation/random';
import { battleshipView, playBattleship, startBattleship } from '../../board/battleship/rules';
import type { BattleshipState, BattleshipView } from '../../board/battleship/rules';
import { CELLS, placeFleet as newSea } from '../../board/battleship/sea';
import { C4_COLS, drop, startC4, type C4State } from '../../board/c4/rules';
import { playCheckers, startCheckers, type CheckersState } from '../../board/checkers/rules';
import { dotsSize, draw, startDots, type DotsState } from '../../board/dots/rules';
import { playMancala, startMancala, type MancalaState } from '../../board/mancala/rules';
import { place, startReversi, type ReversiState } from '../../board/reversi/rules';
import { BOARD_SIDE } from '../../board/squares';
import { playTtt, startTtt, type TttState } from '../../board/ttt/rules';
import { NOT_ALLOWED } from '../../board/turns';
import { fromToOf, isBelow, noOptions, type TurnRule } from './rule';

// The same rules, under the names that the family server knows them by.
export { ckSteps as checkersSteps } from '../../board/checkers/rules';
export { boxesBy as dotsBoxesBy } from '../../board/dots/rules';
export { sow as mancalaSow } from '../../board/mancala/rules';
export {
  flips as reversiFlips,
  rvCount as reversiCount,
  rvMoves as reversiMoves,
} from '../../board/reversi/rules';
export { line3 as tttLine } from '../../board/ttt/rules';
export const placeFleet = (rnd: Random) => newSea(rnd).ship;

export const checkersRule: TurnRule<CheckersState> = {
  title: 'Checkers',
  emoji: '👑',
  opts: noOptions,
  start: startCheckers,
  move(state, _side, fields) {
    const move = fields.stop === true ? ({ stop: true } as const) : fromToOf(fields);
    return move ? playCheckers(state, move) : NOT_ALLOWED;
  },
};

export const reversiRule: TurnRule<ReversiState> = {
  title: 'Reversi',
  emoji: '⚫',
  opts: noOptions,
  start: startReversi,
  move: (state, _side, { r, c }) =>
    isBelow(r, BOARD_SIDE) && isBelow(c, BOARD_SIDE) ? place(state, { r, c }) : NOT_ALLOWED,
};

export const c4Rule: TurnRule<C4State> = {
  title: 'Connect Four',
  emoji: '🔴',
  opts: noOptions,
  start: startC4,
  move: (state, _side, { col }) => (isBelow(col, C4_COLS) ? drop(state, { col }) : NOT_ALLOWED),
};

export const dotsRule: TurnRule<DotsState> = {
  title: 'Dots & Boxes',
  emoji: '✏️',
  opts: ({ size }) => ({ size: dotsSize(size) }),
  start: ({ size }) => startDots(dotsSize(size)),
  move: (state, _side, { e }) => (typeof e === 'string' ? draw(state, { e }) : NOT_ALLOWED),
};

export const mancalaRule: TurnRule<MancalaState> = {
  title: 'Mancala',
  emoji: '🥜',
  opts: noOptions,
  start: startMancala,
  // A `pit` that isn't a number becomes NaN, which is refused like any pit that isn't the player's.
  move: (state, _side, { pit }) => playMancala(state, { pit: typeof pit === 'number' ? pit : NaN }),
};

export const battleshipRule: TurnRule<BattleshipState, BattleshipView> = {
  title: 'Battleship',
  emoji: '🚢',
  opts: noOptions,
  start: (_opts, rnd) => startBattleship(rnd),
  move(state, side, { shuffle, i }, rnd) {
    if (shuffle === true) return playBattleship(state, side, { shuffle }, rnd);
    return isBelow(i, CELLS.length) ? playBattleship(state, side, { i }) : NOT_ALLOWED;
  },
  anytime: ({ shots }, { shuffle }) => shuffle === true && shots === 0,
  view: battleshipView,
};

export const tttRule: TurnRule<TttState> = {
  title: 'Tic-tac-toe',
  emoji: '⭕',
  opts: noOptions,
  start: startTtt,
  move: (state, _side, { i }) => (isBelow(i, state.b.length) ? playTtt(state, { i }) : NOT_ALLOWED),
};

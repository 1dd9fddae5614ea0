import type { PlayResult } from '@/kits/games/play/records';
import { seatName } from '../kit/seats';
import type { End, Pair, Side } from './turns';

/** Who sits at a game on one screen. */
export interface Seats {
  names: readonly string[];
  /** Whether seat 1 is the computer. */
  cpu: boolean;
}

export const seatsFor = ({ mode, names }: { mode: string; names: readonly string[] }): Seats => ({
  names,
  cpu: mode !== '2p',
});

export function resultOf({ winner }: End, { cpu }: Seats): PlayResult {
  if (winner === null) return { result: 'draw' };
  if (!cpu) return { result: 'win', winner };
  return { result: winner === 0 ? 'win' : 'lose' };
}

/** "You win! 🎉", or with a score, "Computer wins 7 to 5!" */
export function endLine({ winner }: End, { names, cpu }: Seats, score?: Pair<number>): string {
  if (winner === null) return 'It’s a tie!';
  const wins = cpu && winner === 0 ? 'win' : 'wins';
  const margin = score ? ` ${Math.max(...score)} to ${Math.min(...score)}` : '';
  const cheer = cpu && winner === 1 ? '' : ' 🎉';
  return `${seatName(names, winner, cpu)} ${wins}${margin}!${cheer}`;
}

/** Whose turn it is, in a game whose sides go by their pieces. `piece` is the mover's, as in "X" or "red". */
export function turnAgainstComputer(turn: Side, piece: string): string {
  return turn === 0 ? `Your turn (${piece})` : 'Thinking…';
}

import { clamp } from '@/foundation/clamp';
import { range } from '@/foundation/range';
import type { GameProps, PlayResult } from '@/kits/games/play/records';

export interface Seating {
  /** Whether seat 1 is the computer. */
  cpu: boolean;
  /** The names as written inside a sentence, such as "the computer". */
  names: readonly string[];
}

/** The hands are hidden until this seat's player is ready. The line tells them what has just happened. */
interface Handover {
  seat: number;
  line: string;
}

const COMPUTER_SEAT = 1;

export function seatingOf({ mode, names }: Pick<GameProps, 'mode' | 'names'>): Seating {
  if (mode === 'cpu') return { cpu: true, names: [names[0] ?? 'You', 'the computer'] };
  const seats = range(Math.max(2, names.length)).map((seat) => names[seat] ?? `Player ${seat + 1}`);
  return { cpu: false, names: seats };
}

export const isComputer = ({ cpu }: Seating, seat: number) => cpu && seat === COMPUTER_SEAT;

/** The name for a seat that speaks or is spoken to: "Computer" rather than "the computer". */
export function speakerName(seating: Seating, seat: number): string {
  return isComputer(seating, seat) ? 'Computer' : (seating.names[seat] ?? '');
}

/** When people share a screen, the first hand starts hidden too. */
export const firstHandover = ({ cpu }: Seating): Handover | null => (cpu ? null : { seat: 0, line: '' });

/** The seats' chips, each with its text. */
export function seatItems(seating: Seating, textOf: (seat: number) => string) {
  return seating.names.map((name, seat) => ({
    name: isComputer(seating, seat) ? '🤖' : name,
    text: textOf(seat),
  }));
}

/** The seat with the most, or none when the most is shared. */
export function leaderOf(counts: readonly number[]): number | null {
  const most = Math.max(...counts);
  return counts.indexOf(most) === counts.lastIndexOf(most) ? counts.indexOf(most) : null;
}

/** What is reported, and the line for the banner. With no winner it is a tie. */
export function outcomeOf({ cpu, names }: Seating, winner: number | null): [PlayResult, string] {
  if (winner === null) return [{ result: 'draw' }, 'It’s a tie!'];
  if (!cpu) return [{ result: 'win', winner }, `${names[winner]} wins! 🎉`];
  return winner === COMPUTER_SEAT
    ? [{ result: 'lose' }, 'The computer wins!']
    : [{ result: 'win' }, 'You win! 🎉'];
}

/** The width of a card in a hand. */
export const cardWidth = (windowWidth: number, most = 84) =>
  clamp(Math.floor(Math.min((Math.min(windowWidth, 1000) - 40) / 9, most)), 54, 84);

import type { BoardRow, Scores, Seated, SummaryRow } from '@/features/games/life/family/records';
import { fillPct, money, totalOf } from '@/features/games/life/rules/money';
import { plural } from '@/foundation/words';
import { billsFor, type Game, type Seat } from './familyTurns';

const AWARDS: [score: keyof Scores, emoji: string, title: string][] = [
  ['goals', '🎯', 'Goal getter'],
  ['safety', '☂️', 'Rainy-day hero'],
  ['happy', '😊', 'Joy finder'],
  ['help', '💛', 'Kind helper'],
  ['home', '🏡', 'Home maker'],
];
/** Nobody leaves without an award. */
const FOR_PLAYING = { emoji: '🌟', title: 'Good sport' };

export const seated = ({ person }: Seat): Seated => ({
  personId: person.id,
  name: person.name,
  color: person.color,
});

function scoresOf(game: Game, seat: Seat): Scores {
  const months = seat.jar / totalOf(billsFor(game, seat));
  return { ...seat.scores, safety: Math.round(10 * months) / 10 };
}

export function boardOf(game: Game): BoardRow[] {
  return game.seats.map((seat) => {
    const goal = seat.goal && fillPct(seat.goal.saved, seat.goal.price);
    return { ...seated(seat), ...scoresOf(game, seat), goal };
  });
}

function learnedBy(game: Game, seat: Seat): string[] {
  const learned = [`Bills come first: ${money(seat.econ, totalOf(billsFor(game, seat)))} every month.`];
  if (seat.rainyDays > 0) learned.push(`The piggy jar helped with ${plural(seat.rainyDays, 'surprise')}.`);
  if (seat.scores.goals > 0) learned.push('A little every month adds up to something big.');
  if (seat.living.home === 'own') learned.push('A home takes savings first, and still has bills after.');
  return learned;
}

export function summaryOf(game: Game): SummaryRow[] {
  const rows = boardOf(game);
  const best = (score: keyof Scores) => Math.max(...rows.map((row) => row[score]));
  return game.seats.map((seat) => {
    const board = scoresOf(game, seat);
    const won = AWARDS.filter(([score]) => board[score] > 0 && board[score] === best(score));
    const awards = won.length > 0 ? won.map(([, emoji, title]) => ({ emoji, title })) : [FOR_PLAYING];
    return { ...seated(seat), awards, learned: learnedBy(game, seat), board };
  });
}

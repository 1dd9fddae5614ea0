import { sumOf } from '@/foundation/sum';
import { raceLine } from '../race/times';
import type { RoundSummaryRow } from '../records';

export interface Named {
  id: string;
  name: string;
}

type NamedRow = RoundSummaryRow & { name: string };

const GREAT_SHARE = 0.7;
const USUAL_LENGTH = 10;

/** `rows` has the most right answers first. */
function headline([first, second]: NamedRow[]): string {
  if (first && second) return first.right === second.right ? '🤝 A tie!' : `🏆 ${first.name} wins!`;
  const { right = 0, asked = USUAL_LENGTH } = first ?? {};
  if (right === asked) return '🏆 Perfect!';
  return right >= GREAT_SHARE * asked ? '🎉 Great job!' : '👍 Keep practising!';
}

function raceHeadline(fastest: NamedRow, racers: number): string {
  if (racers > 1) return `🏆 ${fastest.name} is fastest!`;
  return fastest.newBest ? '🏆 New best time!' : '🏁 Done!';
}

/** What the end of a round says: the banner's text, all that was earned, and a line for each racer. */
export function summaryWords(summary: RoundSummaryRow[], people: Named[], race: boolean) {
  const nameOf = (personId: string) => people.find(({ id }) => id === personId)?.name ?? '?';
  const rows = summary
    .map((row) => ({ ...row, name: nameOf(row.person_id) }))
    .sort((a, b) => b.right - a.right);
  const racers = rows.filter(({ ms }) => race && ms != null).sort((a, b) => (a.ms ?? 0) - (b.ms ?? 0));
  const scores = rows.map(({ name, right, asked }) => `${name} ${right}/${asked}`).join('  ·  ');
  const [fastest] = racers;
  return {
    text: fastest ? raceHeadline(fastest, racers.length) : `${headline(rows)}  ${scores}`,
    earned: sumOf(rows, (row) => row.earned),
    raceLines: racers.map((row) => `${raceLine(row.name, row).text}  (${row.right}/${row.asked} right)`),
  };
}

import { capitalised, listed } from '@/foundation/words';
import { mmss } from '@/kits/money/words';
import type { BeatPerson, BeatRun } from './records';

const MOST_STARS_IN_A_ROW = 10;

export const isOpen = (run: BeatRun | null | undefined) => run?.state === 'running' || run?.state === 'done';

/** "Nora, Theo and Ivy". */
export function names(people: Pick<BeatPerson, 'name'>[]): string {
  return listed(people.map(({ name }) => name));
}

export const nameList = (people: BeatPerson[]) => people.map(({ name }) => name).join(', ');

/** Rounded up, so that it shows 0:00 only when the time is over. */
export const clock = (seconds: number) => mmss(Math.ceil(seconds) * 1000);

export const starsFor = (n: number) => (n > MOST_STARS_IN_A_ROW ? `⭐ × ${n}` : '⭐'.repeat(n));

export const tokensOf = (run: BeatRun, { id }: BeatPerson) => run.tokens[id] ?? 0;

/** "Nora: 3 · Theo: 0". */
export function tokenList(run: BeatRun, suffix = ''): string {
  return run.people.map((person) => `${person.name}: ${tokensOf(run, person)}${suffix}`).join(' · ');
}

/** `many` is the family's money in lower case. */
export function runStatus({ state, left, total }: BeatRun, many: string): string {
  if (state === 'running') return left > total ? 'Getting ready' : `Running · ${clock(left)} left`;
  if (state === 'done') return `Time’s up: give ${many}`;
  if (state === 'starred') return `${capitalised(many)} given`;
  return 'Cancelled';
}

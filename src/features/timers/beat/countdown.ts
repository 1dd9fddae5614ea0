import { clamp } from '@/foundation/clamp';
import type { MoneyName } from '@/kits/money/records';
import { amountOf } from '@/kits/money/words';
import { COUNTDOWN_CHEERS, nthLine } from './phrases';
import type { BeatRun, Countdown } from './records';

/** The family's money in lower case, as it stands in counts and speech. */
export type MoneyWords = Pick<MoneyName, 'name' | 'one'>;

export const KEEP_MORE = 'The faster you finish, the more you keep!';

export function moneyWords({ name, one }: MoneyWords): MoneyWords {
  return { name: name.toLowerCase(), one: one.toLowerCase() };
}

export function ranSeconds(left: number, total: number): number {
  return clamp(total - left, 0, total);
}

/** Null in a game without a countdown. */
export function tokensLeft(
  start: Countdown['countdownStart'],
  every: Countdown['countdownEvery'],
  ran: number,
): number | null {
  if (!start) return null;
  const lost = Math.floor(Math.max(0, ran) / (60 * Math.max(1, every ?? 1)));
  return Math.max(0, start - lost);
}

/** A run's countdown when `left` seconds are left. */
export function tokensAt(run: Countdown & Pick<BeatRun, 'total'>, left: number): number | null {
  return tokensLeft(run.countdownStart, run.countdownEvery, ranSeconds(left, run.total));
}

const period = (every: number) => (every === 1 ? 'minute' : `${every} minutes`);

export function countdownRules(start: number, every: number, words: MoneyWords): string {
  return `You start with ${amountOf(start, words)} and lose one every ${period(every)}. ${KEEP_MORE}`;
}

/** What is said when a token is lost; `index` counts these lines, so that the cheers take turns. */
export function countdownLine(left: number, start: number, index: number, words: MoneyWords): string {
  if (left <= 0) return `No ${words.name} left, but let’s finish strong!`;
  if (left === 1) return `Last ${words.one}! Finish fast to keep it!`;
  const count = `${left} ${words.name} left.`;
  if (left === Math.floor(start / 2)) return `${count} Halfway there, you’re doing great!`;
  return `${count} ${left <= 3 ? 'Hurry, hurry!' : nthLine(COUNTDOWN_CHEERS, index)}`;
}

export function countdownShort({ countdownStart, countdownEvery }: Countdown, emoji: string): string {
  if (!countdownStart) return '';
  return `Start with ${countdownStart} ${emoji}, lose 1 every ${period(countdownEvery ?? 1)}`;
}

import { fmtYmd } from '@/foundation/clock/days';
import { plusDays } from '@/foundation/clock/familyTime';
import { range } from '@/foundation/range';
import type { TypingWeek } from './records';

export interface WeekBar extends Omit<TypingWeek, 'person_id'> {
  label: string;
}

const TALLEST_BAR = 140;
/** With a lower top, a beginner's two words a minute would fill the chart. */
const LOWEST_TOP = 5;

/** A person's last weeks up to the one that starts on `monday`, the oldest first. */
export function weekBars(
  weeks: readonly TypingWeek[],
  personId: string,
  monday: string,
  count = 8,
): WeekBar[] {
  return range(count).map((i) => {
    const week = plusDays(monday, -7 * (count - 1 - i));
    const row = weeks.find((one) => one.person_id === personId && one.week === week);
    const { wpm = 0, best = 0, runs = 0, accuracy = 0 } = row ?? {};
    return { week, label: fmtYmd(week), wpm, best, runs, accuracy };
  });
}

/** All bars share one scale. */
export function barHeight({ wpm, runs }: WeekBar, all: readonly WeekBar[]): number {
  const top = Math.max(LOWEST_TOP, ...all.map((bar) => bar.wpm));
  return Math.max(runs > 0 ? 4 : 1, (wpm / top) * TALLEST_BAR);
}

export function weekSentence(bars: readonly WeekBar[]): string {
  const thisWeek = bars.at(-1);
  if (!bars.some(({ runs }) => runs > 0))
    return 'No typing yet. Do a lesson or a game, and your bars will grow here!';
  if (!thisWeek?.runs) return 'No typing yet this week. Let’s practise!';
  return `This week you type ${Math.round(thisWeek.wpm)} words a minute. Your fastest was ${Math.round(thisWeek.best)}.`;
}

import type { LearnSettings } from '@/kits/games/catalogue/records';
import type { RaceBestRow, RoundSummaryRow } from '../records';
import { sayTime } from '../spokenMath';

export const PENALTY_SECONDS = 5;

/** Names the settings that a best time belongs to. A round sends only what was picked, hence the defaults. */
export const raceKey = ({ op = '+', level = 10 }: LearnSettings) => `${op}|${level}`;

export const bestKey = (personId: string, opts: LearnSettings) => `${personId}|${raceKey(opts)}`;

/** Best times by `bestKey`. */
export const bestsOf = (rows: RaceBestRow[]) =>
  Object.fromEntries(rows.map((row) => [bestKey(row.person_id, row.opts), row.ms]));

/** "12.3 s", and from a minute on "1:05.0". */
export function fmtTime(ms: number): string {
  const tenths = Math.max(0, Math.round(ms / 100));
  const minutes = Math.floor(tenths / 600);
  const seconds = ((tenths % 600) / 10).toFixed(1);
  return minutes === 0 ? `${seconds} s` : `${minutes}:${seconds.padStart(4, '0')}`;
}

/** A racer's result, as it is written and as it is said. */
export function raceLine(name: string, { asked, right, ms, best, newBest }: RoundSummaryRow) {
  const wrong = asked - right;
  const note = wrong > 0 ? ` (+${PENALTY_SECONDS * wrong} s for ${wrong} wrong)` : '';
  const result = `${name}: ${fmtTime(ms ?? 0)}${note}.`;
  const time = sayTime(ms ?? 0);

  if (best == null) {
    if (!newBest) return { text: `⏱️ ${result}`, say: `${name}: ${time}.` };
    return {
      text: `⏱️ ${result} That’s your first best time!`,
      say: `${name}, your time is ${time}. That’s your best time to beat!`,
    };
  }
  if (newBest)
    return {
      text: `🏆 ${result} New best! Old best ${fmtTime(best)}.`,
      say: `New best time, ${name}! ${time}.`,
    };
  return {
    text: `⏱️ ${result} Best: ${fmtTime(best)}.`,
    say: `${name}, your time is ${time}. Your best is ${sayTime(best)}. Try again to beat it!`,
  };
}

import type { AnswerResult } from '../records';

/** The learning currency's name without its emoji: the plural, unless `count` is 1. */
export type CurrencyWord = (count?: number) => string;

interface Warning {
  sign: string;
  text: string;
  /** False after the day's last warning, when the text is only shown. */
  spoken: boolean;
}

export function rushWarning(name: string, strike: AnswerResult['strike'], word: CurrencyWord): Warning {
  const slowDown = `Whoa, ${name}! Slow down and read the question first.`;
  if (!strike) return { sign: '🐢', text: slowDown, spoken: true };

  const { strikes, max, lost } = strike;
  if (strikes < max) return { sign: '🐢', text: `${slowDown} Rushing can lose ${word()}.`, spoken: true };
  if (strikes > max) return { sign: '⚠️', text: `No ${word()} today: too much rushing.`, spoken: false };
  const no = lost ? `You lost ${lost} ${word(lost)}, and no` : 'No';
  return { sign: '⚠️', text: `Too much rushing, ${name}. ${no} more ${word()} today.`, spoken: true };
}

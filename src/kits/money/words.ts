import { twoDigits } from '@/foundation/clock/familyTime';
import { digitsOf } from '@/foundation/words';
import { SHARES_PREFIX, type CurrencyCode, type MoneyName, type MoneySettings } from './records';

type Words = Pick<MoneyName, 'name' | 'one'>;

/** The singular for 1 and −1, else the plural. */
export function wordFor(n: number, words: Words): string {
  return Math.abs(n) === 1 ? words.one : words.name;
}

/** "1 Token", "3 Tokens". */
export function amountOf(n: number, words: Words): string {
  return `${n} ${wordFor(n, words)}`;
}

/** A duration as "4:07"; minutes run past the hour. */
export function mmss(ms: number): string {
  const seconds = Math.max(0, Math.floor(ms / 1000));
  return `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`;
}

export function currencyName(settings: MoneySettings, code: CurrencyCode): string {
  if (code === 'token') return settings.main.name;
  if (code === 'save') return settings.save.name;
  if (code.startsWith(SHARES_PREFIX)) return 'Shares';
  return settings.ores.find((ore) => ore.key === code)?.name ?? code;
}

/** The number typed into a digits-only field; null when nothing is left. */
export function typedNumber(text: string): number | null {
  const digits = digitsOf(text);
  // Past this size a number prints with an exponent, which the next key press would garble.
  return digits ? Math.min(Number(digits), Number.MAX_SAFE_INTEGER) : null;
}

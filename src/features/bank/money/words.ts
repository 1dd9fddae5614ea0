import { SHARES_PREFIX, type CurrencyCode, type MoneyName, type MoneySettings } from './records';

type Words = Pick<MoneyName, 'name' | 'one'>;

/** The singular for 1 and −1, else the plural. */
export function wordFor(n: number, words: Words): string {
  return Math.abs(n) === 1 ? words.one : words.name;
}

export function plural(n: number, one: string, many: string): string {
  return amountOf(n, { one, name: many });
}

/** "1 Token", "3 Tokens". */
export function amountOf(n: number, words: Words): string {
  return `${n} ${wordFor(n, words)}`;
}

/** A duration as "4:07"; minutes run past the hour. */
export function mmss(ms: number): string {
  const seconds = Math.max(0, Math.floor(ms / 1000));
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

export function currencyName(settings: MoneySettings, code: CurrencyCode): string {
  if (code === 'token') return settings.main.name;
  if (code === 'save') return settings.save.name;
  if (code.startsWith(SHARES_PREFIX)) return 'Shares';
  return settings.ores.find((ore) => ore.key === code)?.name ?? code;
}

/** The parts that apply, as "a · b · c". */
export function dotted(...parts: (string | false | null | undefined)[]): string {
  return parts.filter(Boolean).join(' · ');
}

/** "🛏️ Make your bed", or the title alone when there is no emoji. */
export function withEmoji({ emoji, title }: { emoji: string; title: string }): string {
  return emoji ? `${emoji} ${title}` : title;
}

/** The number typed into a digits-only field; null when nothing is left. */
export function typedNumber(text: string): number | null {
  const digits = text.replace(/\D/g, '');
  // Past this size a number prints with an exponent, which the next key press would garble.
  return digits ? Math.min(Number(digits), Number.MAX_SAFE_INTEGER) : null;
}

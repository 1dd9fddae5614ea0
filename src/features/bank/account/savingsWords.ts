import type { MoneySettings } from '@/kits/money/records';

type Pot = Omit<MoneySettings['save'], 'outDay'>;

const saysSaving = (pot: Pot) => /saving/i.test(pot.name);

export function savingsTitle(pot: Pot): string {
  return `${pot.emoji || '🏦'} ${saysSaving(pot) ? pot.name : `Savings: your ${pot.name}`}`;
}

/** Tells a kid what the pot is, what it earns and when it opens. */
export function savingsLine(pot: Pot, mainName: string, outDay: string): string {
  return [
    saysSaving(pot) ? 'This is your savings.' : `The ${pot.name} is your savings account.`,
    `${mainName} you put in here are kept safe, not spent.`,
    ...interestSentences(pot),
    outDay === 'any day'
      ? 'You can take them out any day.'
      : `You can take them out on ${outDay}, or any day with a grown-up’s OK.`,
  ].join(' ');
}

function interestSentences({ interestPct: pct, interestCap: cap }: Pot): string[] {
  if (!pct || !cap) return [];
  const example = pct >= 10 ? 50 : 100;
  const bonus = Math.min(cap, Math.floor((example * pct) / 100));
  return [
    `Every Sunday the bank adds ${pct}% extra, as a thank-you for saving (at most ${cap} a week).`,
    `Put ${example} in, and on Sunday you get ${bonus} more for free.`,
  ];
}

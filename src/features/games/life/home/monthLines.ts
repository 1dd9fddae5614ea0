import type { LifeMonth } from '../records';
import { sayBill, saySurprise } from '../rules/lines';
import { pile, sayDollars, totalOf } from '../rules/money';
import { sayMonth } from '../rules/pay';

/** A month is shown in steps: pay day, one for each bill from 0 on, what is left, and the surprise. */
export const PAY_DAY = -1;

export const lastStep = ({ bills, surprise }: LifeMonth): number => bills.length + (surprise ? 1 : 0);

/** What helps a player whose bills are larger than the paycheck. */
export const WAY_OUT = 'A job that pays more would cover the bills. Have a look on Career Street!';

function sayLeft({ left, interest, fromJar }: LifeMonth): string {
  if (left < 0) {
    const helped = fromJar ? 'Your piggy jar helped.' : '';
    return `The bills were ${sayDollars(-left)} more than the paycheck. ${helped} ${WAY_OUT}`;
  }
  const added = interest ? `The bank added ${sayDollars(interest)} interest to your jar.` : '';
  return `All the bills are paid. ${sayDollars(left)} is left! ${added}`;
}

export function monthLine(month: LifeMonth, step: number, band: string): string {
  if (step === PAY_DAY) return sayMonth(month, band);
  const bill = month.bills[step];
  if (bill) return sayBill('real', bill);
  if (step === month.bills.length) return sayLeft(month);
  return month.surprise ? `A surprise! ${saySurprise('real', month.surprise)}` : '';
}

export function nextLabel({ bills }: LifeMonth, step: number): string {
  if (step === PAY_DAY) return 'Pay the bills';
  return step < bills.length - 1 ? 'Next bill' : 'See what’s left';
}

/** The paycheck's pile, less the bills paid so far. */
export function coinsLeft({ pay, bills }: LifeMonth, step: number): number {
  const { count, each } = pile(pay.takeHome);
  return Math.max(0, count - Math.round(totalOf(bills.slice(0, step + 1)) / each));
}

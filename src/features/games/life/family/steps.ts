import { withArticle } from '@/foundation/words';
import { jobName, sayBill, sayQuestion, saySurprise } from '../rules/lines';
import { economyOf, money, sayDollars, sayMoney } from '../rules/money';
import type { FamilyPlayer, FinishBody, LifeFamilyMonth, OptionWithResult, PendingTurn } from './records';

export const PAY_DAY = -1;

/** Each bill is a step, from 0 on. These are the steps after them. */
export function stepsOf({ bills }: Pick<LifeFamilyMonth, 'bills'>) {
  const left = bills.length;
  return { left, card: left + 1, question: left + 2, spend: left + 3 };
}

/** What the player does with the money at the end of a turn. */
export interface Spending {
  toJar: number;
  goal?: string;
  room?: string;
  buyHome: boolean;
}

export const NO_SPENDING: Spending = { toJar: 0, buyHome: false };

const TO_GOAL = { small: 2, real: 100 };

export function finishBody(econ: string, choice: string, spending: Spending): FinishBody {
  const { toJar, goal, room = null, buyHome } = spending;
  return {
    choice,
    ...(toJar > 0 && { toJar }),
    ...(goal && { goal, perTurn: TO_GOAL[economyOf(econ)] }),
    room,
    ...(buyHome && { buyHome }),
  };
}

function sayPayDay({ name, career }: FamilyPlayer, { econ, pay, gross }: LifeFamilyMonth): string {
  if (econ === 'small') return `${name} worked as ${withArticle(jobName(career))} and earned ${pay} coins!`;
  const afterTaxes = gross ? ` and takes home about ${sayDollars(pay)} after taxes` : '';
  return `Pay day! ${name} earned ${sayDollars(gross ?? pay)}${afterTaxes}.`;
}

function sayLeft({ econ, left, fromJar }: LifeFamilyMonth): string {
  if (left >= 0) return `Bills paid! ${sayMoney(econ, left)} left.`;
  return `The bills were more than the pay. ${fromJar ? 'The piggy jar helped.' : ''}`;
}

export function turnLine(
  player: FamilyPlayer,
  pending: PendingTurn,
  step: number,
  chosen?: OptionWithResult,
): string {
  const { month, card, decision } = pending;
  const steps = stepsOf(month);
  const bill = month.bills[step];
  if (step === PAY_DAY) return sayPayDay(player, month);
  if (bill) return sayBill(month.econ, bill);
  if (step === steps.left) return sayLeft(month);
  if (step === steps.card) return `Life card! ${saySurprise(month.econ, card)}`;
  if (step === steps.question) return chosen ? `${chosen.label}. ${chosen.result}` : sayQuestion(decision);
  return 'Now: save some in the piggy jar, pick a goal, or fix up your home. Then tap End my turn.';
}

export function nextLabel(month: Pick<LifeFamilyMonth, 'bills'>, step: number): string {
  const steps = stepsOf(month);
  if (step === PAY_DAY) return 'Pay the bills';
  if (step < steps.left) return step < steps.left - 1 ? 'Next bill' : 'What’s left?';
  if (step === steps.left) return 'Draw a Life card';
  return step === steps.card ? 'What would you do?' : 'Save and spend';
}

export function leftLine({ econ, left, fromJar, interest }: LifeFamilyMonth): string {
  const helped = fromJar ? ` (the jar paid ${money(econ, fromJar)})` : '';
  const outcome = left >= 0 ? `✅ Left: ${money(econ, left)}` : `☂️ ${money(econ, -left)} short${helped}`;
  return interest ? `${outcome} · 🏦 +${money(econ, interest)} interest` : outcome;
}

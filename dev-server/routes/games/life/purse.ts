import type {
  Difficulty,
  LifeBill,
  LifeEconomy,
  LifeGoal,
  LifeSurprise,
} from '@/features/games/life/records';
import { money, totalOf } from '@/features/games/life/rules/money';
import { clamp } from '@/foundation/clamp';
import type { Household, Member } from '../../../core/household';
import { CARDS } from './content/cards';
import { drawFor } from './draw';
import { HARDNESS } from './economy';

/** A player's money, changed in place. Only bills can take the wallet below 0. */
export interface Purse {
  econ: LifeEconomy;
  wallet: number;
  jar: number;
  goal: LifeGoal | null;
}

const MONTHLY_INTEREST = 0.0025;
export const INTEREST_LABEL = '3% a year, a rate made up for the game';

/** Pays the month's bills from its pay. A shortfall comes from the jar, and then from the wallet. */
export function settleMonth(purse: Purse, pay: number, bills: LifeBill[]) {
  const left = pay - totalOf(bills);
  const interest = Math.floor(purse.jar * MONTHLY_INTEREST);
  const fromJar = clamp(-left, 0, purse.jar);
  purse.jar += interest - fromJar;
  purse.wallet += left + fromJar;
  return { left, interest, fromJar };
}

/** Moves as much of `amount` to the goal as it still needs and the wallet holds, and returns what that was. */
export function saveToGoal(purse: Purse, amount = purse.goal?.perTurn ?? 0): number {
  if (!purse.goal) return 0;
  const moved = Math.max(0, Math.min(amount, purse.goal.price - purse.goal.saved, purse.wallet));
  purse.wallet -= moved;
  purse.goal.saved += moved;
  return moved;
}

export const isReached = (goal: LifeGoal | null): boolean => !!goal && goal.saved >= goal.price;

function payFor(purse: Purse, price: number): Omit<LifeSurprise, 'card'> {
  const fromJar = Math.min(price, purse.jar);
  const fromWallet = clamp(purse.wallet, 0, price - fromJar);
  const fromGoal = Math.min(price - fromJar - fromWallet, purse.goal?.saved ?? 0);
  purse.jar -= fromJar;
  purse.wallet -= fromWallet;
  if (purse.goal) purse.goal.saved -= fromGoal;

  const cost = fromJar + fromWallet + fromGoal;
  const amount = money(purse.econ, price);
  let message = `You paid ${amount}. A fuller piggy jar would make it easier.`;
  if (fromJar > 0) message = `You paid ${amount}, and your piggy jar helped.`;
  if (fromJar === price) message = `Your piggy jar paid for it: ${amount}. That’s what it is for!`;
  if (cost < price)
    message = 'There wasn’t enough, so a kind neighbor helped. Saving a little gets you ready.';
  return { cost, fromJar, fromWallet, fromGoal, savingsHelped: fromJar > 0, message };
}

interface Drawer {
  household: Household;
  person: Member;
  purse: Purse;
}

/** Draws a life card of an allowed topic, and pays for it or pockets it. */
export function drawCard(
  { household, person, purse }: Drawer,
  topicsOff: string[],
  difficulty: Difficulty,
): LifeSurprise {
  const allowed = CARDS.filter(({ topic }) => !topic || !topicsOff.includes(topic));
  const { title, emoji, say, cost: costs } = drawFor(household, person.id, allowed);
  const card = { title, emoji, say };
  const cost = costs[purse.econ];
  if (cost > 0) return { card, ...payFor(purse, Math.round(cost * HARDNESS[difficulty])) };

  purse.wallet -= cost;
  const message =
    cost < 0 ? `${money(purse.econ, -cost)} for your wallet!` : 'Some of the best things are free.';
  return { card, cost, savingsHelped: false, message };
}

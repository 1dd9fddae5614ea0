import type { LifeBill, LifeEconomy, LifeQuestion, LifeSurprise } from '../records';
import { sayMoney } from './money';

// Lines shared by the one-player game and the family game.

export const sayTurn = (name: string): string => `${name}’s turn!`;

export const sayBill = (econ: LifeEconomy, bill: LifeBill): string =>
  `${bill.label}: ${sayMoney(econ, bill.amount)}.`;

export const saySurprise = (econ: LifeEconomy, { card, message }: LifeSurprise): string =>
  `${card.title}. ${card.say[econ]} ${message}`;

export const sayQuestion = ({ text, options }: LifeQuestion): string =>
  `${text} ${options.map(({ label }) => label).join('? Or ')}?`;

/** A job's title as it stands inside a sentence. */
export const jobName = ({ title }: { title: string }): string => title.toLowerCase();

import type { LifeBill, LifeQuestion, LifeSurprise } from '../records';
import { economyOf, sayMoney } from './money';

// Lines shared by the one-player game and the family game.

export const sayTurn = (name: string): string => `${name}’s turn!`;

export const sayBill = (econ: string, bill: LifeBill): string =>
  `${bill.label}: ${sayMoney(econ, bill.amount)}.`;

export const saySurprise = (econ: string, { card, message }: LifeSurprise): string =>
  `${card.title}. ${card.say[economyOf(econ)]} ${message}`;

export const sayQuestion = ({ text, options }: LifeQuestion): string =>
  `${text} ${options.map(({ label }) => label).join('? Or ')}?`;

/** A job's title as it stands inside a sentence. */
export const jobName = ({ title }: { title: string }): string => title.toLowerCase();

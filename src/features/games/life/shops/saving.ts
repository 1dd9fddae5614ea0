import { plural } from '@/foundation/words';
import type { LifeGoal } from '../records';
import { sayMoney, turnsToGoal } from '../rules/money';

export const SAVING_STEPS = { small: [1, 2, 3], real: [25, 50, 100, 250] };
export const TURN = { small: 'day of work', real: 'month' };

/** "3 days of work", "1 month". */
export function turns(econ: string, n: number): string {
  return econ === 'small' ? `${plural(n, 'day')} of work` : plural(n, 'month');
}

export const turnsLeft = ({ price, saved, perTurn }: LifeGoal): number =>
  turnsToGoal(price, saved, perTurn) ?? 0;

export function sayGoal(econ: string, goal: LifeGoal, done: boolean): string {
  if (done) return `You did it! You saved enough for ${goal.label}! Let’s celebrate!`;
  const soFar = `Your goal is ${goal.label}. You have saved ${sayMoney(econ, goal.saved)} of ${sayMoney(econ, goal.price)}.`;
  const left = turnsLeft(goal);
  return left > 0
    ? `${soFar} About ${turns(econ, left)} more at ${sayMoney(econ, goal.perTurn)} each time.`
    : soFar;
}

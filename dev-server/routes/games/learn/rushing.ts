/*
 * Keeps a kid's count of rushed answers for the day, and takes the penalty from the balance when
 * the count reaches the limit in the pay rules.
 */
import type { RushStrike } from '@/features/games/learn/records';
import type { Household } from '../../../core/household';
import { ledgerOf, payInto } from '../../bank/ledger';
import { payRulesOf } from '../../bank/rules';
import { dayOf, hasBank } from '../earnings';

/** Counts a rushed answer against a kid. The day's last allowed strike costs the penalty. */
export function strike(household: Household, personId: string): RushStrike | undefined {
  if (!hasBank(household, personId)) return undefined;
  const { strikes: max, penalty, ore } = payRulesOf(household).learn;
  const strikes = ++dayOf(household, personId).strikes;
  // Strikes past `max` cost nothing more, and a balance of 1 with a penalty of 2 loses only 1.
  const lost = strikes === max ? Math.min(penalty, ledgerOf(household).balance(personId, ore)) : 0;
  if (lost > 0) payInto(household, personId, -lost, 'Rushing', { currency: ore });
  return { strikes, max, lost };
}

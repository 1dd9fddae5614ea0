import type { GamesToday } from '@/kits/games/records';
import type { PayKind } from '@/kits/money/look';
import type { Household } from '../../core/household';
import { perHousehold } from '../../core/state';
import { payInto } from '../bank/ledger';
import { ownersOf, payRulesOf } from '../bank/rules';

/** What a person has earned on one day, and how often they were warned for rushing. */
interface GamesDay extends Record<PayKind, number> {
  strikes: number;
}

const daysOf = perHousehold(() => new Map<string, GamesDay>());

/** Today's record, to be changed in place. */
export function dayOf(household: Household, personId: string): GamesDay {
  const key = `${household.today()} ${personId}`;
  const day = daysOf(household).get(key) ?? { learn: 0, play: 0, strikes: 0 };
  daysOf(household).set(key, day);
  return day;
}

export function todayOf(household: Household, personId: string): GamesToday {
  const { learn, play } = payRulesOf(household);
  const day = dayOf(household, personId);
  return {
    brain: day.learn,
    brainCap: learn.dayCap,
    iron: day.play,
    ironCap: play.dayCap,
    locked: day.strikes > 0 && day.strikes >= learn.strikes,
    strikes: day.strikes,
    maxStrikes: learn.strikes,
  };
}

export const hasBank = (household: Household, personId: string) =>
  ownersOf(household).some(({ id }) => id === personId);

/** Pays as much of `amount` as today's cap leaves, and returns what that was. Rushing stops the learning pay. */
export function earn(
  household: Household,
  personId: string,
  kind: PayKind,
  amount: number,
  note: string,
): number {
  if (!hasBank(household, personId)) return 0;
  if (kind === 'learn' && todayOf(household, personId).locked) return 0;
  const { dayCap, ore } = payRulesOf(household)[kind];
  const day = dayOf(household, personId);
  const paid = Math.min(amount, dayCap - day[kind]);
  if (paid <= 0) return 0;
  day[kind] += paid;
  payInto(household, personId, paid, note, { currency: ore });
  return paid;
}

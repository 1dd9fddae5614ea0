/*
 * Times a reading session and pays for it once a grown-up approves. One running clock per person
 * waits in a map; approving moves the session to `checked`, whose entries count towards the daily
 * cap, and pays through `payInto`. Cancelling drops the clock without a record or pay.
 */
import { sumOf } from '@/foundation/sum';
import type { ReadingMode, ReadingResult, ReadingState } from '@/kits/money/reading';
import { iso, MINUTE } from '../../core/clock';
import type { Household, Member } from '../../core/household';
import { needOneOf, refuse } from '../../core/refuse';
import { post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { needApproval, needOwner } from './checks';
import { payInto } from './ledger';
import { bankOf } from './rules';

const readingOf = perHousehold(() => ({
  running: new Map<string, { since: number; mode: ReadingMode }>(),
  checked: [] as { personId: string; day: string; mins: number; earned: number }[],
}));

/** The person's minutes or earnings from `from` ("YYYY-MM-DD") on. */
export function readingSince(
  household: Household,
  personId: string,
  from: string,
  what: 'mins' | 'earned',
): number {
  // Days written this way sort correctly as text, and sessions on `from` itself count.
  const sessions = readingOf(household).checked.filter(
    (session) => session.personId === personId && session.day >= from,
  );
  return sumOf(sessions, (session) => session[what]);
}

/** Nothing for a grown-up, or while the feature is off. */
export function readingState(household: Household, kid: Member): ReadingState | undefined {
  if (kid.role !== 'kid' || !household.settings.features.reading) return undefined;
  const running = readingOf(household).running.get(kid.id);
  return {
    running: running && { startedAt: iso(running.since), mode: running.mode },
    earnedToday: readingSince(household, kid.id, household.today(), 'earned'),
  };
}

function needReader(call: Call) {
  const kid = needOwner(call);
  const state = readingState(call.household, kid) ?? refuse(403, `${kid.name} has no reading time.`);
  // `running` and `checked` are the shared collections themselves, so the routes change the state
  // through them; `earnedToday` is a figure taken at this moment.
  return { id: kid.id, earnedToday: state.earnedToday, ...readingOf(call.household) };
}

export const readingRoutes = [
  post('/v1/bank/reading/start', (call) => {
    const { id, running } = needReader(call);
    if (running.has(id)) refuse(409, 'The reading clock is running already.');
    const mode = needOneOf(
      call.body<{ mode: string }>().mode,
      ['alone', 'brother'],
      'Alone, or to somebody?',
    );
    running.set(id, { since: call.now, mode });
  }),

  post('/v1/bank/reading/cancel', (call) => {
    const { id, running } = needReader(call);
    running.delete(id);
  }),

  post('/v1/bank/reading/approve', (call): ReadingResult => {
    const { household, now } = call;
    const { id, earnedToday, running, checked } = needReader(call);
    const { since, mode } = running.get(id) ?? refuse(409, 'The reading clock isn’t running.');
    // Asked before anything changes, so a refused approval leaves the clock running.
    const grownup = needApproval(call, 'A grown-up checks the reading.');
    const rules = bankOf(household).settings.reading;
    const mins = Math.floor((now - since) / MINUTE);
    const room = Math.max(0, rules.dayCap - earnedToday);
    // At 10 minutes for each one earned, 47 minutes are worth 4. With a cap of 6 and 3 earned
    // earlier today there is room for 3, so 3 are paid.
    const earned = Math.min(room, Math.floor(mins / rules[mode]));
    running.delete(id);
    // Stored under the day of the approval, with the full minutes even when the cap cuts the pay.
    checked.push({ personId: id, day: household.today(), mins, earned });
    payInto(household, id, earned, `Read for ${mins} minutes`, { currency: rules.ore, by: grownup.name });
    return { earned, mins, capped: earned === room };
  }),
];

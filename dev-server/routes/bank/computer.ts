/*
 * Keeps a daily computer clock for each kid and works out, on each request, how much time is left.
 * Runs and added minutes are held here by day and kid, while bought minutes are read back from the
 * ledger. No timer fires, so a clock that has run out is closed when `computerTime` is next
 * called; `needClock` makes that call before it hands a route the day.
 */
import type { ComputerTime, ComputerTimeKid, PcDay } from '@/features/bank/time/records';
import { sumOf } from '@/foundation/sum';
import { iso, MINUTE } from '../../core/clock';
import { needGrownup } from '../../core/guards';
import type { Household, Member } from '../../core/household';
import { refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { needOwner, needSpender, needWhole } from './checks';
import { ledgerOf, movesOf, transact } from './ledger';
import { accountOf, bankOf } from './rules';

const FRIDAY = 5;
const FINISH_MINUTES = 10;

interface ComputerDay {
  added: number;
  runs: { from: number; to: number }[];
  /**
   * Set only while the clock runs; the open run is not in `runs` until `stop` closes it.
   */
  runningSince?: number;
}

const daysOf = perHousehold(() => new Map<string, ComputerDay>());

function todayOf(household: Household, kid: Member): ComputerDay {
  // The date is part of the key, so a new day starts with no runs and no added minutes, without a
  // reset.
  const key = `${household.today()} ${kid.id}`;
  const day = daysOf(household).get(key) ?? { added: 0, runs: [] };
  daysOf(household).set(key, day);
  return day;
}

function stop(day: ComputerDay, to: number): void {
  if (day.runningSince !== undefined) day.runs.push({ from: day.runningSince, to });
  day.runningSince = undefined;
}

const minutesOf = ({ from, to }: ComputerDay['runs'][number]) => Math.round((to - from) / MINUTE);

/** Counted from the ledger, so that undoing a purchase takes its minutes away. */
function boughtToday(household: Household, kid: Member): number {
  const midnight = household.at(household.today(), '00:00');
  // A reversal carries no `mins` and the change it took back is marked undone, so neither counts.
  // Other changes, such as pay, add 0.
  const today = ledgerOf(household).changes.filter(
    ({ at, undone, moves }) => at >= midnight && !undone && moves[0]?.personId === kid.id,
  );
  return sumOf(today, ({ mins = 0 }) => mins);
}

function pcsOf(household: Household, kid: Member) {
  return household.devices.filter(
    ({ kind, owner, revokedAt }) => kind === 'pc' && owner === kid && !revokedAt,
  );
}

/** Nothing for a grown-up, or while the feature is off. A clock that has run out is stopped here. */
export function computerTime(household: Household, kid: Member): ComputerTime | undefined {
  if (kid.role !== 'kid' || !household.settings.features.screen_time) return undefined;
  const now = household.now();
  const day = todayOf(household, kid);
  const account = accountOf(household, kid.id);
  const allow = household.local().weekday > FRIDAY ? account.screenWeekend : account.screenSchool;
  const bought = boughtToday(household, kid);
  const usedBefore = sumOf(day.runs, ({ from, to }) => to - from);
  const since = day.runningSince ?? now;
  // A clock that stands still counts from now, so `endsAt` is where it would end if started at
  // once. With 45 minutes allowed, 10 bought and 20 used, that is 35 minutes from now. The floor
  // of 0 matters when minutes are taken away after they were used.
  const endsAt = since + Math.max(0, (allow + bought + day.added) * MINUTE - usedBefore);
  const until = Math.min(now, endsAt);
  // The run ends at `endsAt`, not `now`: looked at 50 minutes after a start with 45 left, it is
  // stored as 45. `usedBefore` was summed before this, so `used` does not count the run twice.
  if (now >= endsAt) stop(day, endsAt);

  const running = day.runningSince !== undefined;
  const { price, maxBuy } = bankOf(household).settings.screen;
  return {
    running,
    pc: running && pcsOf(household, kid).length > 0,
    endsAt: running ? iso(endsAt) : null,
    leftSec: Math.round((endsAt - until) / 1000),
    left: Math.ceil((endsAt - until) / MINUTE),
    used: Math.round((usedBefore + until - since) / MINUTE),
    added: day.added,
    allow,
    bought,
    price,
    maxBuy,
  };
}

function needClock({ household }: Call, kid: Member) {
  const time = computerTime(household, kid) ?? refuse(403, `${kid.name} has no computer time.`);
  return { time, day: todayOf(household, kid) };
}

function addMinutes(call: Call, mins: unknown): void {
  needGrownup(call);
  needClock(call, needOwner(call)).day.added += needWhole(mins, -240, 240, 'The minutes');
}

export const computerRoutes = [
  // A kid who has not been on the computer today is left out, so that nobody announces their time is up.
  get('/v1/bank/screen/now', ({ household }) => ({
    kids: household.kids.flatMap((kid): ComputerTimeKid[] => {
      const time = computerTime(household, kid);
      if (!time || !(time.running || todayOf(household, kid).runs.length)) return [];
      return [{ id: kid.id, name: kid.name, running: time.running, left: time.left, idle: false }];
    }),
  })),

  post('/v1/bank/screen/start', (call) => {
    const { time, day } = needClock(call, needOwner(call));
    // `left` is rounded up, so even a last few seconds count as 1 and may be started.
    if (time.left <= 0) refuse(400, 'No computer time is left today.');
    day.runningSince ??= call.now;
  }),

  post('/v1/bank/screen/stop', (call) => {
    const { day } = needClock(call, needOwner(call));
    stop(day, call.now);
    // If the time had run out already, `needClock` closed the run and `stop` added nothing, so the
    // last run is still here to report. Only a day without runs is refused.
    return { mins: minutesOf(day.runs.at(-1) ?? refuse(409, 'The clock isn’t running.')) };
  }),

  post('/v1/bank/screen/buy', (call) => {
    const kid = needSpender(call);
    const { bought } = needClock(call, kid).time;
    const { maxBuy, price } = bankOf(call.household).settings.screen;
    const mins = needWhole(call.body<{ mins: number }>().mins, 1, 1000, 'The minutes');
    // With a limit of 30 and 10 bought, 20 more pass and 21 are refused. Undoing a purchase frees
    // its share again.
    if (bought + mins > maxBuy) refuse(400, `At most ${maxBuy} extra minutes a day.`);
    const moves = movesOf(kid.id, { token: -mins * price });
    transact(call, { kind: 'screen', note: `${mins} computer minutes`, moves, mins });
  }),

  post('/v1/bank/screen/adjust', (call) => addMinutes(call, call.body<{ mins: number }>().mins)),

  post('/v1/bank/screen/finish', (call) => addMinutes(call, FINISH_MINUTES)),

  // No PC app reports here, so a paired PC is taken to have been in use whenever the clock ran.
  get('/v1/bank/:id/pc-log', (call): PcDay => {
    needGrownup(call);
    const kid = needOwner(call, call.params.id);
    const pcs = pcsOf(call.household, kid).map(({ name }) => ({ name }));
    // Without a PC the log is empty and `needClock` is not asked. A run that is still going is not
    // listed until it is closed.
    const runs = (pcs.length ? needClock(call, kid).day.runs : []).map((run) => ({
      ...run,
      why: 'input+audio',
      app: 'Browser',
      active: true,
      mins: minutesOf(run),
    }));
    const inUseMins = sumOf(runs, ({ mins }) => mins);
    return { pcs, runs, inUseMins, apps: inUseMins ? [{ name: 'Browser', mins: inUseMins }] : [] };
  }),
];

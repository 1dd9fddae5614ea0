import {
  DEFAULT_EMOJI,
  type CountdownSave,
  type CountdownsAnswer,
} from '@/features/calendar/countdowns/records';
import { daysBetween, nextDay } from '@/foundation/clock/days';
import { Bin } from '../../core/bin';
import { mayChange, needUnlocked } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needDay, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { MOM, NORA } from '../../demo';
import type { Viewer } from './layers';

interface Countdown extends Required<CountdownSave> {
  /** Missing when it was added on a kitchen screen outside a turn. */
  createdBy?: string;
  starter?: boolean;
}

function samples(household: Household): Countdown[] {
  const holiday = { yearly: true, starter: true, createdBy: MOM.id };
  const once = (inDays: number, createdBy: string) => ({
    day: household.today(inDays),
    yearly: false,
    createdBy,
  });
  return [
    { id: 'halloween', name: 'Halloween', emoji: '🎃', day: '2020-10-31', ...holiday },
    { id: 'christmas', name: 'Christmas', emoji: '🎄', day: '2020-12-25', ...holiday },
    { id: 'sleepover', name: 'Sleepover', emoji: '⭐', ...once(17, NORA.id) },
    { id: 'passports', name: 'Passports run out', emoji: '', ...once(97, MOM.id) },
    { id: 'lake', name: 'Lake trip', emoji: '🏖️', ...once(38, MOM.id) },
  ];
}

export const countdownsOf = perHousehold((household) => new Bin(household.isDemo ? samples(household) : []));

/** Those still to come, soonest first. */
export function countdownsPage(viewer: Viewer): CountdownsAnswer {
  const today = viewer.household.today();
  const list = countdownsOf(viewer.household).live.map((countdown) => {
    const { id, name, emoji, day, yearly } = countdown;
    const next = nextDay(day, yearly, today);
    const canEdit = mayChange(viewer.person, countdown.createdBy);
    return { id, name, emoji, day, yearly, next, days: daysBetween(today, next), canEdit };
  });
  list.sort((a, b) => a.days - b.days || a.name.localeCompare(b.name));
  return { list: list.filter(({ days }) => days >= 0), today };
}

function needEditable(call: Call, rows: Countdown[], id: string): Countdown {
  needUnlocked(call);
  const countdown = find(rows, id, 'countdown');
  return mayChange(call.person, countdown.createdBy)
    ? countdown
    : refuse(403, 'Only a grown-up can change that one.');
}

export const countdownRoutes = [
  get('/v1/countdowns', countdownsPage),

  post('/v1/countdowns', (call) => {
    const { id, name, emoji = DEFAULT_EMOJI, day, yearly = false } = call.body<CountdownSave>();
    const fields = { name: needText(name, 'Say what it is first.'), emoji, day: needDay(day), yearly };
    if (!yearly && fields.day < call.household.today()) refuse(400, 'That day has already passed.');

    const countdowns = countdownsOf(call.household);
    const saved = id
      ? Object.assign(needEditable(call, countdowns.live, id), fields, { starter: false })
      : countdowns.add({ id: newId('countdown'), ...fields, createdBy: call.person?.id });
    return { id: saved.id };
  }),

  post('/v1/countdowns/:id/delete', (call) => {
    const countdowns = countdownsOf(call.household);
    countdowns.remove(needEditable(call, countdowns.live, call.params.id));
  }),

  post('/v1/countdowns/:id/restore', (call) => {
    const countdowns = countdownsOf(call.household);
    countdowns.restore(needEditable(call, countdowns.deleted, call.params.id));
  }),
];

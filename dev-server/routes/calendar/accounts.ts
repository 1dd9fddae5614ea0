import { SYNC_PREFIX, type EventSave, type WriteAnswer } from '@/features/calendar/records';
import type { SyncAccount, SyncCalendar, SyncNote } from '@/features/calendar/sync/records';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find, refuse } from '../../core/refuse';
import type { Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { change, checkedFields, entry, occurrences, weekly, type Entry } from './entries';
import type { LayerSource } from './layers';
import { calendarSettingsOf } from './settings';

/** Give it a `sendProblem`, and changes wait in `unsent` until a sync after the problem has gone. */
interface OutsideCalendar extends Omit<SyncCalendar, 'notSynced'> {
  entries: Entry[];
  unsent: Set<string>;
}

interface Account extends Omit<SyncAccount, 'calendars'> {
  calendars: OutsideCalendar[];
}

export const syncOf = perHousehold(() => ({
  serverReady: true,
  googleReady: true,
  accounts: [] as Account[],
  notes: [] as SyncNote[],
  lastRun: -Infinity,
  /** What the next sync reports as `changed`. */
  news: false,
}));

export const calendarsOf = (household: Household) =>
  syncOf(household).accounts.flatMap(({ calendars }) => calendars);

/** Every account holds the same two sample calendars, neither shown yet. */
export function connectAccount(household: Household, kind: 'icloud' | 'google', label: string): Account {
  const calendar = (name: string, color: string, canWrite: boolean, entries: Entry[]): OutsideCalendar => ({
    id: newId('calendar'),
    name,
    color,
    canWrite,
    shown: false,
    twoWay: false,
    entries,
    unsent: new Set(),
  });
  const account = {
    id: newId('account'),
    kind,
    label,
    calendars: [
      calendar('Work', '#3a7ca5', true, [
        entry(newId('entry'), 'Team meeting', household.today(-13), { time: '11:00', repeat: weekly() }),
      ]),
      calendar('Holidays', '#2e7d4f', false, [entry(newId('entry'), 'Founders’ Day', household.today(2))]),
    ],
  };
  syncOf(household).accounts.push(account);
  return account;
}

const isWritable = (household: Household, { shown, canWrite, twoWay }: OutsideCalendar) =>
  shown && canWrite && twoWay && calendarSettingsOf(household).allowWrite;

export const syncedLayers: LayerSource = ({ household, person }, range) =>
  calendarsOf(household)
    .filter(({ shown }) => shown)
    .map((calendar) => {
      const { id, name, color, problem, entries, unsent } = calendar;
      const writable = isWritable(household, calendar);
      const canEdit = writable && person?.role === 'grownup';
      const events = entries
        .flatMap((kept) => occurrences(kept, range, household))
        .map((event) => ({
          ...event,
          syncId: event.id,
          calendarId: id,
          canEdit,
          pending: unsent.has(event.id),
        }));
      return { id: SYNC_PREFIX + id, name, color, problem, kind: 'sync', writable, events };
    });

function needWritable(call: Call, calendar: OutsideCalendar): OutsideCalendar {
  needGrownup(call);
  return isWritable(call.household, calendar) ? calendar : refuse(403, 'That calendar is show-only.');
}

function send(calendar: OutsideCalendar, entryId: string): WriteAnswer & { id: string } {
  if (calendar.sendProblem) calendar.unsent.add(entryId);
  return { id: entryId, synced: !calendar.sendProblem };
}

export function saveSyncedEvent(call: Call): WriteAnswer {
  const body = call.body<EventSave>();
  const calendar = needWritable(call, find(calendarsOf(call.household), body.calendarId, 'calendar'));
  const id = body.id ?? newId('entry');
  if (body.id) change(find(calendar.entries, id, 'event'), body);
  else calendar.entries.push({ id, ...checkedFields(body), skipped: new Set() });
  return send(calendar, id);
}

export function deleteSyncedEvent(call: Call<'id'>): WriteAnswer {
  const all = calendarsOf(call.household).flatMap((calendar) =>
    calendar.entries.map(({ id }) => ({ id, calendar })),
  );
  const { id, calendar } = find(all, call.params.id, 'event');
  needWritable(call, calendar).entries = calendar.entries.filter((kept) => kept.id !== id);
  return send(calendar, id);
}

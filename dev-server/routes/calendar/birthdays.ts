import { DateTime } from 'luxon';
import { nextBirthday } from '@/features/calendar/birthdays/next';
import {
  MEMBER_PREFIX,
  MOST_REMINDERS,
  REMIND_DAYS,
  type BirthDate,
  type BirthdayEntry,
  type BirthdaysInfo,
} from '@/features/calendar/birthdays/records';
import type { CardDraft } from '@/features/home/cards/records';
import { daysBetween } from '@/foundation/clock/days';
import { plusDays } from '@/foundation/clock/familyTime';
import { whoMain } from '@/foundation/who';
import { drop } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needOneOf, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import type { World } from '../../core/world';
import { DAD, GRANDMA, GRANDPARENTS, IVY, MOM, NORA, THEO } from '../../demo';
import { deliverCard } from '../home/cards';
import { connectionsOf } from '../media/links';
import type { LayerSource, Viewer } from './layers';

interface Birthdays {
  /** By person id. */
  members: Map<string, BirthDate>;
  added: (BirthDate & { id: string; name: string })[];
  /** By the id of a connected family's person, which is also their `shareId`. */
  nicknames: Map<string, string>;
  remind: number[];
}

/** A leap year, so that every birthday exists in it. */
const LEAP_YEAR = 2000;
const EARLIEST_YEAR = 1900;

/** The birth date of somebody who turns `turns` in so many days. */
export function turning(household: Household, turns: number, inDays: number): BirthDate {
  const { month, day, year } = household.local().plus({ days: inDays });
  return { month, day, year: year - turns };
}

/** No sample birthday is near, so that no party or reminder pops up by surprise. */
export const birthdaysOf = perHousehold((household): Birthdays => {
  const state: Birthdays = { members: new Map(), added: [], nicknames: new Map(), remind: [7, 1] };
  const born = (id: string, turns: number, inDays: number) =>
    state.members.set(id, turning(household, turns, inDays));

  if (household.id === GRANDPARENTS.id) born(GRANDMA.id, 71, 64);
  if (household.isDemo) {
    born(THEO.id, 9, 45);
    born(MOM.id, 41, 118);
    born(NORA.id, 13, 176);
    born(DAD.id, 43, 251);
    born(IVY.id, 6, 322);
    state.added.push({ id: 'jo', name: 'Aunt Jo', ...turning(household, 0, 90), year: null });
  }
  return state;
});

function membersWithDates(household: Household) {
  return household.people.flatMap((person) => {
    const date = birthdaysOf(household).members.get(person.id);
    return date ? [{ person, date }] : [];
  });
}

const showingBirthdays = (world: World, household: Household) =>
  connectionsOf(world, household).filter(({ theirs }) => theirs.birthdays);

function everybody({ world, household }: Viewer): Omit<BirthdayEntry, 'days'>[] {
  const { added, nicknames } = birthdaysOf(household);
  return [
    ...membersWithDates(household).map(({ person, date }) => ({
      key: MEMBER_PREFIX + person.id,
      kind: 'member' as const,
      name: person.name,
      ...date,
    })),
    ...added.map((person) => ({ key: `a:${person.id}`, kind: 'added' as const, ...person })),
    ...showingBirthdays(world, household).flatMap(({ other, theirs }) =>
      membersWithDates(other).map(({ person, date }) => ({
        key: `f:${person.id}`,
        kind: 'friend' as const,
        name: person.shareName || person.name,
        nick: nicknames.get(person.id),
        family: other.settings.name,
        shareId: person.id,
        ...date,
        year: theirs.showAge ? date.year : null,
      })),
    ),
  ];
}

export function birthdaysPage(viewer: Viewer): Required<BirthdaysInfo> {
  const { household, person } = viewer;
  const { members, remind } = birthdaysOf(household);
  const today = household.today();
  const birthdays = everybody(viewer).map((entry) => {
    const next = nextBirthday(entry, today);
    const turns = entry.year ? Number(next.slice(0, 4)) - entry.year : undefined;
    return { ...entry, turns, days: daysBetween(today, next) };
  });
  return {
    today,
    birthdays: birthdays.sort((a, b) => a.days - b.days),
    canEdit: person?.role === 'grownup',
    missing: household.people.filter(({ id }) => !members.has(id)).map(({ id, name }) => ({ id, name })),
    remind,
  };
}

/** No view of the calendar spans more than a year, so each birthday shows once. */
export const birthdayLayer: LayerSource = (viewer, { from }) => {
  const events = everybody(viewer).map((entry) => {
    const start = nextBirthday(entry, from);
    const title = `🎂 ${whoMain(entry)}’s birthday`;
    return { id: `birthday:${entry.key}`, title, allDay: true, start, end: plusDays(start, 1) };
  });
  return [{ id: 'birthdays', name: 'Birthdays', color: '#D99A1E', kind: 'birthdays', events }];
};

function needBirthDate(call: Call): BirthDate {
  const { month = 0, day = 0, year = null } = call.body<BirthDate>();
  const born = DateTime.fromObject({ year: year ?? LEAP_YEAR, month, day });
  if (!born.isValid) refuse(400, 'That isn’t a date.');
  if (born.year < EARLIEST_YEAR || born.toISODate() > call.household.today())
    refuse(400, 'Check the year they were born.');
  return { month, day, year };
}

const needNamedDate = (call: Call) => ({
  name: needText(call.body<{ name: string }>().name, 'Type a name first.'),
  ...needBirthDate(call),
});

function editable(call: Call): Birthdays {
  needGrownup(call);
  return birthdaysOf(call.household);
}

/** The connected family of the person whose birthday is shared under the path's id. */
function needFriendsFamily({ world, household, params }: Call<'shareId'>): Household {
  const families = showingBirthdays(world, household).map(({ other }) => other);
  const family = families.find((other) => birthdaysOf(other).members.has(params.shareId));
  return family ?? refuse(404, 'That birthday isn’t shared any more.');
}

export const birthdayRoutes = [
  get('/v1/birthdays', birthdaysPage),

  post('/v1/birthdays/people', (call) => {
    editable(call).added.push({ id: newId('birthday'), ...needNamedDate(call) });
  }),

  post('/v1/birthdays/people/:id/edit', (call) => {
    Object.assign(find(editable(call).added, call.params.id, 'birthday'), needNamedDate(call));
  }),

  post('/v1/birthdays/people/:id/remove', (call) => {
    const { added } = editable(call);
    drop(added, find(added, call.params.id, 'birthday'));
  }),

  post('/v1/birthdays/members/:id', (call) => {
    const { members } = editable(call);
    const date = needBirthDate(call);
    if (!date.year) refuse(400, 'The year they were born is needed.');
    members.set(find(call.household.people, call.params.id, 'person').id, date);
  }),

  post('/v1/birthdays/settings', (call) => {
    const birthdays = editable(call);
    const { remind = [] } = call.body<BirthdaysInfo>();
    if (remind.length > MOST_REMINDERS) refuse(400, 'That’s too many reminders.');
    birthdays.remind = remind.map((days) => needOneOf(days, REMIND_DAYS, 'Pick from the reminder days.'));
  }),

  post('/v1/birthdays/:shareId/card', (call) => {
    const {
      message,
      from = call.household.settings.name,
      theme = 'birthday',
      emoji = '',
    } = call.body<CardDraft>();
    const family = needFriendsFamily(call);
    const to = family.nameOf(call.params.shareId) ?? '';
    deliverCard(family, {
      theme,
      emoji,
      photoId: null,
      to,
      from,
      message: needText(message, 'Write a message first.'),
    });
  }),

  post('/v1/birthdays/:shareId/nickname', (call) => {
    const { nicknames } = editable(call);
    needFriendsFamily(call);
    const { nickname } = call.body<{ nickname: string | null }>();
    if (nickname === null) nicknames.delete(call.params.shareId);
    else nicknames.set(call.params.shareId, needText(nickname, 'Type a name first.'));
  }),
];

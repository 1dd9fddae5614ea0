/*
 * Answers with a run of school days for the household's kids, and with the printed menu of a
 * month. Both routes read the stored calendar through `schoolOf` and fall back to an empty one.
 * For each day `schoolDay` picks the events that cover it and what each kid is served, while
 * `printedDays` decides both whether a day is marked as having a real menu and what the picture
 * route can draw.
 */
import type { KidMeals, SchoolDay, SchoolKid, SchoolWeek } from '@/features/calendar/school/records';
import { isWeekend } from '@/features/calendar/school/week';
import { plusDays } from '@/foundation/clock/familyTime';
import { range } from '@/foundation/range';
import type { Household } from '../../../core/household';
import { needDay, needNumber, refuse } from '../../../core/refuse';
import { get } from '../../../core/route';
import { covers, endOf, menuName, PRINTED_MENUS, type SchoolFile } from './districts';
import { boxesOf, drawMonth, type MenuMonth } from './printedMonth';
import { schoolOf } from './state';

const NO_CALENDAR: SchoolFile = { events: [], menus: {} };

function kidsOf(household: Household): SchoolKid[] {
  const { layers } = schoolOf(household);
  return household.people.flatMap(({ id, name, color }) => {
    // A person with no meal layers is left out, so the kids are simply those who eat from some
    // menu.
    const meals = layers.filter((layer) => layer.personId === id).map(({ meal, menu }) => ({ meal, menu }));
    return meals.length > 0 ? [{ personId: id, name, color, meals }] : [];
  });
}

function mealsOn({ menus }: SchoolFile, kid: SchoolKid, day: string): KidMeals[] {
  const served = kid.meals.flatMap(({ meal, menu }) => {
    // The menu, the day or the meal may each be missing, and then that meal is skipped.
    const items = menus[menu]?.[day]?.[meal];
    return items ? [[meal, { main: items[0], items }]] : [];
  });
  // The pairs become fields named after the meals, so a kid with `b` and `l` gets one object
  // holding both. A kid served nothing gets no entry.
  return served.length > 0 ? [{ personId: kid.personId, ...Object.fromEntries(served) }] : [];
}

/** Empty when the menu has no printed sheet for that month. */
function printedDays({ menus }: SchoolFile, menu: string, month: string): MenuMonth {
  if (!PRINTED_MENUS.includes(menu)) return [];
  // The first seven characters of an ISO day are its month, so `month` must be in the form
  // yyyy-MM.
  return Object.entries(menus[menu] ?? {}).filter(([day]) => day.slice(0, 7) === month);
}

function schoolDay(file: SchoolFile, kids: SchoolKid[], day: string): SchoolDay {
  const events = file.events.filter((event) => covers(event, day));
  // Judged for the month of this very day, so a week across two months can differ from one day to
  // the next.
  const printed = (menu: string) => [menu, printedDays(file, menu, day.slice(0, 7)).length > 0];
  return {
    day,
    weekend: isWeekend(day),
    off: events.find(({ off }) => off)?.title ?? '',
    meals: kids.flatMap((kid) => mealsOn(file, kid, day)),
    events: events.filter(({ off }) => !off),
    realMenu: Object.fromEntries(Object.keys(file.menus).map(printed)),
  };
}

export const schoolWeekRoutes = [
  get('/v1/school', ({ household, query }): SchoolWeek => {
    const from = needDay(query.from);
    const length = needNumber(Number(query.days), 1, 31, 'Ask for a month at most.');
    const { calendar } = schoolOf(household);
    // With no calendar the days are still built, only bare, and `ready` tells the page why.
    const file = calendar ?? NO_CALENDAR;
    const kids = kidsOf(household);
    const today = household.today();
    // `next` counts from today and not from `from`, so it stays the same whichever days are asked
    // for.
    return {
      ready: !!calendar,
      today,
      updated: calendar && household.local(calendar.updated).toFormat("yyyy-MM-dd'T'HH:mm"),
      kids,
      days: range(length).map((i) => schoolDay(file, kids, plusDays(from, i))),
      next: file.events
        .map((event) => ({ ...event, end: endOf(event), off: !!event.off }))
        .filter(({ end }) => end > today)
        .sort((a, b) => a.day.localeCompare(b.day)),
      menuNames: Object.fromEntries(Object.keys(file.menus).map((key) => [key, menuName(key)])),
    };
  }),

  get('/v1/school/menu-picture', ({ household, query: { menu = '', month = '', boxes } }) => {
    const days = printedDays(schoolOf(household).calendar ?? NO_CALENDAR, menu, month);
    if (days.length === 0) refuse(404, 'There is no printed menu for that month.');
    // With `boxes` set, the same days are answered as boxes in place of the picture.
    if (boxes) return boxesOf(days);
    const headers = { 'content-type': 'image/svg+xml' };
    return new Response(drawMonth(menuName(menu), month, days), { headers });
  }),
];

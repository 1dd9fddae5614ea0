import type { Meal, SchoolChoices, SchoolDistrict, SchoolEvent } from '@/features/calendar/school/records';
import { isWeekend, mondayOf } from '@/features/calendar/school/week';
import { daysBetween } from '@/foundation/clock/days';
import { plusDays } from '@/foundation/clock/familyTime';
import { range } from '@/foundation/range';

export interface DatedEvent extends SchoolEvent {
  day: string;
  /** The day after its last; missing when it lasts one day. */
  end?: string;
  off?: boolean;
}

/** Each meal's items, the main dish first. */
export type MenuDay = Partial<Record<Meal, string[]>>;

/** What a fetch brings in, and what a pasted school file holds. */
export interface SchoolFile {
  events: DatedEvent[];
  /** By menu key, then by day. */
  menus: Record<string, Record<string, MenuDay>>;
}

export const LAKESIDE = {
  key: 'lakeside',
  name: 'Lakeside District',
  menus: [
    { key: 'elementary', label: 'Elementary' },
    { key: 'middle', label: 'Middle school' },
    { key: 'high', label: 'High school' },
  ],
} satisfies SchoolDistrict;

export const DISTRICTS: SchoolDistrict[] = [
  LAKESIDE,
  {
    key: 'prairie',
    name: 'Prairie View Schools',
    menus: [
      { key: 'k8', label: 'Grades K–8' },
      { key: 'senior', label: 'Grades 9–12' },
    ],
  },
];

const MENUS = DISTRICTS.flatMap((district) => district.menus);
export const menuName = (key: string) => MENUS.find((menu) => menu.key === key)?.label ?? key;

/** The others are only published as text. */
export const PRINTED_MENUS = ['elementary', 'k8'];
/** Reading a school site with a higher number fails. */
const LAST_SITE = 99_999;
const WEEKS_BEFORE = 5;
const WEEKS_READ = 17;

const BREAKFASTS = [
  ['Mini pancakes', 'OR', 'Cereal', 'Apple slices', 'Milk'],
  ['Yogurt and granola', 'Banana', 'Milk'],
  ['Egg and cheese biscuit', 'OR', 'Cereal', 'Orange juice'],
  ['Blueberry muffin', 'String cheese', 'Milk'],
];
const LUNCHES = [
  ['Cheese pizza', 'OR', 'Garden salad', 'Carrot sticks', 'Milk'],
  ['Chicken tacos', 'OR', 'Bean burrito', 'Sweet corn', 'Milk'],
  ['Spaghetti and meatballs', 'Green beans', 'Pears', 'Milk'],
  ['Turkey sandwich', 'OR', 'Hummus wrap', 'Cucumber', 'Milk'],
  ['Macaroni and cheese', 'Broccoli', 'Peaches', 'Milk'],
  ['Teriyaki rice bowl', 'OR', 'Grilled cheese', 'Snap peas', 'Milk'],
  ['Fish sticks', 'Potato wedges', 'Coleslaw', 'Milk'],
  ['Cheeseburger', 'OR', 'Veggie burger', 'Baked beans', 'Milk'],
];

/** The dishes go round, and each menu begins at another one. */
function menuDay(key: string, day: string): MenuDay {
  const turn = daysBetween('2000-01-01', day) + MENUS.findIndex((menu) => menu.key === key) * 3;
  return { b: BREAKFASTS[turn % BREAKFASTS.length], l: LUNCHES[turn % LUNCHES.length] };
}

export const endOf = ({ day, end }: DatedEvent) => end ?? plusDays(day, 1);
export const covers = (event: DatedEvent, day: string) => event.day <= day && day < endOf(event);

/** The days off that keep their dates. Summer is left out, so that the demo always has a school week near. */
function holidaysAround(today: string): DatedEvent[] {
  const year = Number(today.slice(0, 4));
  return [year - 1, year].flatMap((first) => [
    { day: `${first}-07-04`, title: 'Independence Day', off: true },
    { day: `${first}-12-24`, end: `${first + 1}-01-02`, title: 'Winter break', off: true },
  ]);
}

/** Plays the morning's read of a district. All but the holidays is dated from this week's Monday. */
export function readDistrict({ menus, sites }: SchoolChoices, today: string) {
  const on = (daysOn: number) => plusDays(mondayOf(today), daysOn);
  const dated: DatedEvent[] = [
    { day: on(4), title: 'Teacher planning day', off: true },
    { day: on(8), end: on(11), title: 'Book fair' },
    { day: on(14), title: 'No school', off: true },
    { day: on(25), title: 'Report cards go home' },
    ...sites
      .filter(({ org }) => org <= LAST_SITE)
      .flatMap(({ name: school }) => [
        { day: on(3), title: 'Art show', time: '17:30', endTime: '19:00', school },
        { day: on(12), title: 'Pancake breakfast', time: '09:00', school },
      ]),
  ];
  const daysRead = range(WEEKS_READ * 7).map((i) => on(i - WEEKS_BEFORE * 7));
  const holidays = holidaysAround(today).filter((off) =>
    daysRead.some((day) => !isWeekend(day) && covers(off, day)),
  );
  const events = [...dated.filter(({ day }) => !holidays.some((off) => covers(off, day))), ...holidays];
  const schoolDays = daysRead.filter(
    (day) => !isWeekend(day) && !events.some((event) => event.off && covers(event, day)),
  );
  const daysOf = (key: string) => Object.fromEntries(schoolDays.map((day) => [day, menuDay(key, day)]));

  const file: SchoolFile = { events, menus: Object.fromEntries(menus.map((key) => [key, daysOf(key)])) };
  const problems = sites.filter(({ org }) => org > LAST_SITE).map(({ name }) => `${name}: no such site`);
  return { file, problems };
}

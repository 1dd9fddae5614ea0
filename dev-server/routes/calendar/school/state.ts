/*
 * Keeps what each household has stored for school: the config, the district's events and menus
 * with their update time, and who eats which meal from which menu. A demo household starts with a
 * filled sample, and another starts with no layers, so readers must cope with a missing config and
 * calendar.
 */
import type { SchoolConfig, SchoolRunResult } from '@/features/calendar/school/records';
import type { MealLayer } from '@/features/calendar/settings/records';
import type { Household } from '../../../core/household';
import { perHousehold } from '../../../core/state';
import { NORA, THEO } from '../../../demo';
import { LAKESIDE, readDistrict, type SchoolFile } from './districts';

interface School {
  config?: SchoolConfig;
  /** Missing until it is fetched or pasted. */
  calendar?: SchoolFile & { updated: number };
  layers: MealLayer[];
}

function sampleSchool(household: Household): School {
  // The one 05:30 moment is both the config's last run and the calendar's update time, so the two
  // agree.
  const lastRun = household.at(household.today(), '05:30');
  const config = {
    district: LAKESIDE.key,
    menus: ['elementary', 'middle'],
    sites: [{ name: 'Maple Elementary', org: 4120, section: 88310 }],
    enabled: true,
    lastRun,
  };
  return {
    config,
    calendar: { ...readDistrict(config, household.today()).file, updated: lastRun },
    layers: [
      { personId: NORA.id, menu: 'middle', meal: 'l' },
      { personId: THEO.id, menu: 'elementary', meal: 'b' },
      { personId: THEO.id, menu: 'elementary', meal: 'l' },
    ],
  };
}

export const schoolOf = perHousehold((household): School =>
  household.isDemo ? sampleSchool(household) : { layers: [] },
);

export function countsOf({ events, menus }: SchoolFile): Omit<SchoolRunResult, 'problems'> {
  const schools: Record<string, number> = {};
  // An event without a school counts towards `events` but towards no school, so the tallies may
  // add up to less than the total.
  for (const { school } of events) if (school) schools[school] = (schools[school] ?? 0) + 1;
  // Counts days, not meals: a day with breakfast and lunch adds one.
  const menuDays = Object.entries(menus).map(([key, days]) => [key, Object.keys(days).length]);
  return { events: events.length, menuDays: Object.fromEntries(menuDays), schools };
}

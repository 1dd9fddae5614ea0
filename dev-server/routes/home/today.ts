/*
 * Gathers what the home screen shows into one answer, drawing on the weather, dinner, calendar,
 * house, garden and birthday pages. The small functions above homeToday trim those pages down to
 * what fits a tile. The tile route counts uses, and the counts go out with the next answer.
 */
import { TILES } from '@/features/home/tiles/tileTable';
import type { HomeBirthday, HomeJobs, HomeToday, HomeWeather } from '@/features/home/today/records';
import type { Household } from '../../core/household';
import { needOneOf } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { birthdaysPage } from '../calendar/birthdays';
import { countdownsPage } from '../calendar/countdowns';
import { calendarPage } from '../calendar/page';
import { cookingBadges } from '../dinner/cooking';
import { dueSoon } from '../dinner/pantryStock';
import { tonight } from '../dinner/plan';
import { gardenPage } from '../household/garden';
import { housePage } from '../household/house';
import { weatherReport } from './weather';

const TILE_KEYS = TILES.map(({ key }) => key);
/** How many hours ahead each of the weather card's hours lies. */
const HOURS_AHEAD = [1, 3, 5, 7, 9];
/**
 * Both limits are in days and include the day itself, so a countdown exactly 60 days off still
 * shows.
 */
const COUNTDOWN_DAYS = 60;
const BIRTHDAY_DAYS = 14;

export const tileUseOf = perHousehold((): Record<string, number> => ({}));

/**
 * Gives null when the report has no current hour, which is the case until the family has set its
 * place.
 */
function weatherNow(household: Household): HomeWeather | null {
  const { now, days } = weatherReport(household);
  if (!now) return null;
  // Today's hours begin with the current one, so an hour's position in the joined list is how far
  // ahead it lies. At 22:00, position 1 is 23:00 and position 3 is already 01:00 tomorrow.
  const hours = days.flatMap((day) => day.hours ?? []).filter((_, ahead) => HOURS_AHEAD.includes(ahead));
  return { code: now.code, night: now.night, temp: now.temp, hi: days[0]?.hi, lo: days[0]?.lo, hours };
}

function jobsDue(household: Household): HomeJobs {
  // Zero is due today and negative numbers are overdue, so both count.
  const due = housePage(household).jobs.filter(({ days }) => days <= 0);
  const jobs = due.map(({ title, emoji }) => ({ title, emoji }));
  return { due: jobs.length, jobs, first: jobs[0]?.title, emoji: jobs[0]?.emoji };
}

function birthdaysSoon(call: Call): HomeBirthday[] {
  return birthdaysPage(call)
    .birthdays.filter(({ days }) => days <= BIRTHDAY_DAYS)
    .map(({ name, nick, family, days, turns, shareId }) => ({
      name,
      nick,
      family,
      days,
      age: turns,
      shareId,
    }));
}

function homeToday(call: Call): HomeToday {
  const { household } = call;
  const { tz, features } = household.settings;
  const { layers, events } = calendarPage(call, { from: household.today(), to: household.today(2) });
  const countdowns = countdownsPage(call).list.filter(({ days }) => days <= COUNTDOWN_DAYS);
  // A feature that is switched off yields null or an empty list, and its page isn't even asked
  // for, apart from the calendar and countdowns, which are fetched beforehand. Weather and
  // birthdays hang on no switch.
  return {
    tz,
    tileUse: tileUseOf(household),
    weather: weatherNow(household),
    cooking: features.dinner ? cookingBadges(household) : [],
    dinner: features.dinner ? { tonight: tonight(household), useSoon: dueSoon(household) } : null,
    calendar: features.calendar ? { layers, events } : null,
    countdowns: features.calendar ? countdowns : [],
    house: features.home_care ? jobsDue(household) : null,
    garden: features.garden ? { plantNow: gardenPage(household).plantNow } : null,
    birthdays: birthdaysSoon(call),
  };
}

export const homeRoutes = [
  get('/v1/home/today', homeToday),

  post('/v1/home/tile', ({ household, body }) => {
    const key = needOneOf(body<{ key: string }>().key, TILE_KEYS, 'There is no such tile.');
    const uses = tileUseOf(household);
    // Changes the household's own record in place, so there is nothing to save afterwards. A
    // tile's first use starts from 0, and the check above keeps unknown names from becoming keys.
    uses[key] = (uses[key] ?? 0) + 1;
  }),
];

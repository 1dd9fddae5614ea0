import {
  MOST_SITES,
  type SchoolChoices,
  type SchoolRunResult,
  type SchoolSync,
} from '@/features/calendar/school/records';
import type { MealLayer, SchoolCalendarInfo } from '@/features/calendar/settings/records';
import { iso } from '../../../core/clock';
import { needGrownup } from '../../../core/guards';
import { find, needDay, needNumber, needOneOf, needText, refuse } from '../../../core/refuse';
import { get, post, type Call } from '../../../core/route';
import { DISTRICTS, readDistrict, type SchoolFile } from './districts';
import { layerName } from './layers';
import { countsOf, schoolOf } from './state';

function schoolFor(call: Call) {
  needGrownup(call);
  return schoolOf(call.household);
}

function needChoices({ district, menus, sites, enabled }: Partial<SchoolChoices>): SchoolChoices {
  const known = DISTRICTS.find(({ key }) => key === district) ?? refuse(400, 'Pick a school district.');
  if (!menus || !sites || enabled === undefined) refuse(400, 'Send all the choices.');
  if (sites.length > MOST_SITES) refuse(400, 'That’s too many schools.');
  const offered = known.menus.map(({ key }) => key);
  const siteError = 'A school needs a name and both numbers.';
  return {
    district: known.key,
    menus: menus.map((menu) => needOneOf(menu, offered, 'That district has no such menu.')),
    sites: sites.map(({ name, org, section }) => ({
      name: needText(name, siteError),
      org: needNumber(org, 1, Infinity, siteError),
      section: needNumber(section, 1, Infinity, siteError),
    })),
    enabled,
  };
}

function needFile(doc: Partial<SchoolFile> | undefined): SchoolFile {
  if (!Array.isArray(doc?.events)) refuse(400, 'That file has no school days in it.');
  const events = doc.events.map((event) => ({ ...event, day: needDay(event.day) }));
  return { events, menus: doc.menus ?? {} };
}

export const schoolSetupRoutes = [
  get('/v1/school/sync', (call): SchoolSync => ({ config: schoolFor(call).config, districts: DISTRICTS })),

  post('/v1/school/sync', (call) => {
    const school = schoolFor(call);
    school.config = { ...school.config, ...needChoices(call.body()) };
  }),

  post('/v1/school/sync/run', (call): SchoolRunResult => {
    const school = schoolFor(call);
    const config = school.config ?? refuse(400, 'Pick a school district first.');
    const { file, problems } = readDistrict(config, call.household.today());
    school.calendar = { ...file, updated: call.now };
    school.config = { ...config, lastRun: call.now, problems };
    return { ...countsOf(file), problems };
  }),

  get('/v1/calendar/school', (call): SchoolCalendarInfo => {
    const { calendar, layers } = schoolFor(call);
    const counts = calendar && countsOf(calendar);
    return {
      imported: !!calendar,
      counts: counts && { ...counts, schools: Object.keys(counts.schools) },
      updated: calendar && iso(calendar.updated),
      menus: Object.keys(calendar?.menus ?? {}),
      layers: layers.map((layer) => ({ ...layer, name: layerName(call.household, layer) })),
    };
  }),

  post('/v1/calendar/school', (call) => {
    schoolFor(call).calendar = { ...needFile(call.body<{ doc: SchoolFile }>().doc), updated: call.now };
  }),

  post('/v1/calendar/school/remove', (call) => {
    delete schoolFor(call).calendar;
  }),

  post('/v1/calendar/school/layers', (call) => {
    const school = schoolFor(call);
    const layers = call.body<{ layers: MealLayer[] }>().layers ?? refuse(400, 'Send the whole list.');
    school.layers = layers.map(({ personId, menu, meal }) => ({
      personId: find(call.household.people, personId, 'person').id,
      menu: needText(menu, 'Pick a menu.'),
      meal: needOneOf(meal, ['b', 'l'], 'Pick breakfast or lunch.'),
    }));
  }),
];

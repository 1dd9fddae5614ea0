/*
 * Serves the garden page and the routes that change it. gardenOf holds one mutable record per
 * household with the settings, the plantings and the log, and the handlers edit that record in
 * place. Plantings are stored bare; gardenPage joins them to the crop table built from the
 * household's frost dates and adds the weather, the advice and what is in season on the day of the
 * call. Handlers check the caller and the input before they write, so a refused request leaves the
 * record as it was.
 */
import {
  LOGGED_KINDS,
  type GardenCrop,
  type GardenLogLine,
  type GardenPage,
  type GardenPlant,
  type LogBody,
  type PlantBody,
  type SettingsBody,
  type WindowKind,
} from '@/features/household/garden/records';
import { daysBetween } from '@/foundation/clock/days';
import { plusDays, ymdOk } from '@/foundation/clock/familyTime';
import { Bin, drop } from '../../core/bin';
import { DAY, iso } from '../../core/clock';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { dayOrNone, find, needNumber, needOneOf, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { isGrowingSeason } from '../../core/season';
import { perHousehold } from '../../core/state';
import { DAD, MOM, THEO } from '../../demo';
import { weatherPrefsOf } from '../home/places';
import { doerName, peopleOnPage } from './checks';
import { cropsFor, MONTH_JOBS } from './crops';
import { adviceFor, sampleWeather } from './gardenWeather';

/**
 * The omitted fields are worked out by shown on each read, so a change to the crop table needs no
 * change to stored plantings.
 */
type Planting = Omit<GardenPlant, 'emoji' | 'name' | 'ready'>;

const LOOK_AHEAD_DAYS = 14;
/**
 * In milliseconds, because it is compared with the difference of two timestamps.
 */
const WATERING_LASTS = 3 * DAY;
/** A frost date has to exist in every year. */
const COMMON_YEAR = 2025;

/** Since the last first of October. */
function daysSinceFall(household: Household): number {
  // From January to September the count starts in the year before: on 2025-03-01 it runs from
  // 2024-10-01, while on 2025-10-01 it is 0.
  const { year, month } = household.local();
  return daysBetween(`${month >= 10 ? year : year - 1}-10-01`, household.today());
}

function samplePlantings(household: Household): Planting[] {
  // The extra fields are spread last, so they win over the plain ones, as for the radishes that
  // are already done.
  const planting = (crop: string, bed: string, ago: number, more?: Partial<Planting>): Planting => {
    const plain = { how: 'sow', count: 1, status: 'growing' } as const;
    return { id: newId('plant'), crop, bed, planted: household.today(-ago), ...plain, ...more };
  };
  // The crops named in either branch have to match those in the same branch of sampleLog, or the
  // sample log would speak of plants that the page doesn't show.
  if (!isGrowingSeason(household)) {
    return [
      planting('basil', 'Pots', 20, { count: 3, notes: 'On the kitchen window sill' }),
      planting('lettuce', 'Pots', 45, { count: 6, notes: 'Under the lamp in the basement' }),
      planting('garlic', 'Raised bed', daysSinceFall(household), { how: 'plant', count: 24 }),
      planting('Rhubarb', '', 365, { how: 'plant', notes: 'A piece of Grandma’s' }),
    ];
  }
  return [
    planting('tomato', 'Raised bed', 3, { variety: 'Roma', how: 'plant', count: 4 }),
    planting('lettuce', 'Raised bed', 45, { count: 12 }),
    planting('radish', 'Raised bed', 50, { status: 'done' }),
    planting('peas', 'By the fence', 35, { variety: 'Sugar Snap', count: 30 }),
    planting('Rhubarb', '', 20, { how: 'plant', notes: 'A piece of Grandma’s' }),
  ];
}

function newLine(at: number, kind: string, more: Partial<GardenLogLine>): GardenLogLine {
  return { id: newId('log'), at: iso(at), kind, crop: null, person: null, ...more };
}

/**
 * Lines run from newest to oldest, the order that the routes keep up by adding new ones at the
 * front.
 */
function sampleLog(household: Household): GardenLogLine[] {
  const ago = (days: number) => household.now() - days * DAY;
  if (!isGrowingSeason(household)) {
    return [
      newLine(ago(1), 'harvest', { crop: 'lettuce', amount: 'A handful', person: THEO.name }),
      newLine(ago(2), 'watered', { crop: 'basil', person: MOM.name }),
      newLine(ago(8), 'note', { crop: 'garlic', note: 'More straw on top', person: DAD.name }),
    ];
  }
  return [
    newLine(ago(1), 'harvest', { crop: 'radish', amount: 'A handful', person: THEO.name }),
    newLine(ago(3), 'planted', { crop: 'tomato', person: MOM.name }),
    newLine(ago(5), 'watered', {}),
    newLine(ago(8), 'note', { crop: 'Rhubarb', note: 'No picking until next year', person: DAD.name }),
  ];
}

/**
 * The routes count on getting the same object back on later calls: they add to its log and even
 * assign it a new settings object.
 */
export const gardenOf = perHousehold((household) => {
  const beds = household.isDemo ? ['Raised bed', 'By the fence', 'Pots'] : [];
  // Frost dates are kept as MM-DD, so gardenPage can put them in the current year. A household
  // outside the demo starts with these dates too, but without beds.
  const settings: SettingsBody = { lastFrost: '05-05', firstFrost: '10-12', beds };
  return {
    settings,
    plants: new Bin(household.isDemo ? samplePlantings(household) : []),
    log: household.isDemo ? sampleLog(household) : [],
  };
});

function shown(planting: Planting, crops: GardenCrop[]): GardenPlant {
  // The crop of a planting can be a key of the crop table or free text. Text that matches no key
  // is shown as typed, with a general emoji and no ready day.
  const crop = crops.find(({ key }) => key === planting.crop);
  if (!crop) return { ...planting, emoji: '🌱', name: planting.crop, ready: null };
  // A crop that takes 60 days and was planted on 2025-05-01 is ready on 2025-06-30.
  return { ...planting, emoji: crop.emoji, name: crop.name, ready: plusDays(planting.planted, crop.days) };
}

export function gardenPage(household: Household): GardenPage {
  const { settings, plants, log } = gardenOf(household);
  const { place } = weatherPrefsOf(household);
  const { year, month } = household.local();
  const today = household.today();
  const soon = household.today(LOOK_AHEAD_DAYS);
  const lastFrost = `${year}-${settings.lastFrost}`;
  const firstFrost = `${year}-${settings.firstFrost}`;
  const crops = cropsFor(lastFrost, firstFrost);
  // A window counts when it overlaps the span from today to 14 days ahead, both ends included. On
  // 2025-05-01 a window from 05-10 to 06-01 is in, and one that opens on 05-16 is not yet. The
  // dates are compared as text, which works because they are all written year first with fixed
  // widths.
  const inSeason = (...kinds: WindowKind[]) =>
    crops
      .filter(({ windows }) =>
        windows.some(([kind, first, last]) => kinds.includes(kind) && first <= soon && last >= today),
      )
      .map(({ emoji, name }) => `${emoji} ${name}`);
  // Without a place there is no weather, and then no advice either. The place only switches the
  // weather on; the figures come from the household's month.
  const weather = place && sampleWeather(household);
  // One watering of any crop counts for the whole garden, if it is less than three days old.
  const watered = log.some(
    ({ kind, at }) => kind === 'watered' && household.now() - Date.parse(at) < WATERING_LASTS,
  );

  return {
    today,
    advice: weather ? adviceFor(weather, watered) : [],
    weather,
    settings: {
      ...settings,
      place: place?.name ?? '',
      latitude: place?.latitude ?? null,
      longitude: place?.longitude ?? null,
    },
    plantNow: inSeason('plant', 'sow', 'fall'),
    startNow: inSeason('start'),
    month: MONTH_JOBS[month - 1] ?? [],
    lastFrost,
    firstFrost,
    plants: plants.live.map((planting) => shown(planting, crops)),
    crops,
    log,
    people: peopleOnPage(household),
  };
}

/**
 * Adds a planting, or edits one when the body has an id. An edit overwrites all of these fields,
 * so whatever the body leaves out goes back to its default, and a missing day becomes today. The
 * status isn't among them and stays as it was.
 */
function savePlanting(call: Call) {
  const grownup = needGrownup(call);
  const { plants, log } = gardenOf(call.household);
  const { id, variety = '', bed = '', notes = '', ...body } = call.body<PlantBody>();
  const fields = {
    crop: needText(body.crop, 'Pick what you planted.'),
    planted: dayOrNone(body.planted) ?? call.household.today(),
    how: needOneOf(body.how, ['sow', 'plant'], 'Pick seeds or plants.'),
    count: needNumber(body.count, 1, 999, 'How many should be from 1 to 999.'),
    variety,
    bed,
    notes,
  };
  // Object.assign returns the stored planting itself, so the bin holds the new values and needs no
  // second write. Edits return here and add no log line.
  if (id) return { id: Object.assign(find(plants.live, id, 'planting'), fields).id };
  log.unshift(newLine(call.now, 'planted', { crop: fields.crop, person: grownup.name }));
  return { id: plants.add({ id: newId('plant'), status: 'growing', ...fields }).id };
}

function needMonthDay(value: unknown): string {
  // The year is put in front just for the test, and the bare MM-DD is what gets stored. 05-05 is
  // tested as 2025-05-05, while 02-29 would be a day that 2025 doesn't have.
  return typeof value === 'string' && ymdOk(`${COMMON_YEAR}-${value}`)
    ? value
    : refuse(400, 'Write frost dates as MM-DD, like 05-05.');
}

export const gardenRoutes = [
  get('/v1/garden', ({ household }) => gardenPage(household)),
  post('/v1/garden/plants', savePlanting),

  post('/v1/garden/plants/:id/status', (call) => {
    needGrownup(call);
    const { plants } = gardenOf(call.household);
    const planting = find(plants.live, call.params.id, 'planting');
    const { status } = call.body<{ status: string }>();
    // Removing goes through the bin and not through the status field, which therefore holds just
    // growing or done.
    if (status === 'removed') plants.remove(planting);
    else planting.status = needOneOf(status, ['growing', 'done'], 'A planting is growing or done.');
  }),

  post('/v1/garden/log', (call) => {
    const { plants, log } = gardenOf(call.household);
    const { plantId, amount = '', note = '', ...body } = call.body<LogBody>();
    const kind = needOneOf(body.kind, LOGGED_KINDS, 'Pick what you did.');
    // The planting is looked up among removed ones too, so work on it can still be logged. Its
    // crop is copied into the line, which then no longer depends on the planting. The text is
    // required for a note and optional for other kinds.
    const line = newLine(call.now, kind, {
      crop: plantId ? find(plants.all, plantId, 'planting').crop : null,
      amount,
      note: kind === 'note' ? needText(note, 'Write the note first.') : note.trim(),
      person: doerName(call),
    });
    log.unshift(line);
    return { id: line.id };
  }),

  post('/v1/garden/log/:id/delete', (call) => {
    needGrownup(call);
    const { log } = gardenOf(call.household);
    drop(log, find(log, call.params.id, 'line'));
  }),

  post('/v1/garden/settings', (call) => {
    needGrownup(call);
    const body = call.body<SettingsBody>();
    const [lastFrost, firstFrost] = [needMonthDay(body.lastFrost), needMonthDay(body.firstFrost)];
    // Two MM-DD texts sort like the days themselves, so 10-12 is after 05-05. Equal dates are
    // refused as well. Nothing returns here, so the code below depends on refuse throwing.
    if (firstFrost <= lastFrost) refuse(400, 'The fall frost comes after the spring frost.');
    const beds = (body.beds ?? []).map((bed) => needText(bed, 'A bed needs a name.'));
    // The settings are replaced as a whole, and a body without beds empties the list. The Set
    // drops repeated names and keeps the first of each in its place. Plantings hold their bed as
    // text and are not touched.
    gardenOf(call.household).settings = { lastFrost, firstFrost, beds: [...new Set(beds)] };
  }),
];

import type { AdminSettings, FeatureState, WritableSettings } from '@/features/admin/kit/records';
import { MOST_SLEEP_TIMES } from '@/features/admin/night/times';
import type { FeatureKey } from '@/foundation/session/features';
import type { SleepWindow } from '@/foundation/session/records';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { needList, needNumber, needOneOf, needText, needTime } from '../../core/refuse';
import { get, post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { supportState } from './support';

const ZONES = Intl.supportedValuesOf('timeZone');

const FEATURE_NAMES: Record<FeatureKey, string> = {
  calendar: 'Calendar',
  chores: 'Chores',
  bank: 'Bank',
  lists: 'Lists',
  notes: 'Notes',
  todo_board: 'To-do board',
  routines: 'Routines',
  beat_the_clock: 'Beat the Clock',
  school: 'School',
  home_care: 'Home care',
  garden: 'Garden',
  storage: 'Storage room',
  smart_home: 'Smart home',
  cameras: 'Cameras',
  dinner: 'Dinner',
  photos: 'Photos',
  books: 'Books',
  music: 'Music',
  pdfs: 'PDFs',
  games: 'Games',
  draw: 'Draw',
  assistant: 'Ask Hobri',
};

const FEATURE_KEYS = Object.keys(FEATURE_NAMES) as FeatureKey[];

interface Override {
  enabled: boolean;
  reason?: string;
  /** The household's own setting, which applies again when the override is removed. */
  usual: boolean;
}

/** The features that staff have switched on or off, by key. */
export const overridesOf = perHousehold(() => new Map<string, Override>());

export function featuresOf(household: Household): (FeatureState & { key: FeatureKey })[] {
  const { features } = household.settings;
  const known = FEATURE_KEYS.filter((key) => key in features);
  return known.map((key) => ({
    key,
    name: FEATURE_NAMES[key],
    on: !!features[key],
    staff: overridesOf(household).get(key)?.enabled,
  }));
}

const needSwitch = (value: unknown) => needOneOf(value, [true, false], 'That is either on or off.');

function needSleepTime(value: unknown): SleepWindow {
  const { from, to, days } = (value ?? {}) as Partial<SleepWindow>;
  return { from: needTime(from), to: needTime(to), days: needNumber(days, 1, 127, 'Pick at least one day.') };
}

const CHECKS: { [Field in keyof WritableSettings]: (value: unknown) => WritableSettings[Field] } = {
  name: (name) => needText(name, 'Type the family’s name.'),
  tz: (tz) => needOneOf(tz, ZONES, 'That isn’t a time zone.'),
  dark: (dark) => needOneOf(dark, ['off', 'on', 'night'], 'Dark is off, always or at night.'),
  bigText: needSwitch,
  kidLock: needSwitch,
  screenLock: needSwitch,
  sleep: (sleep) => needList(sleep, MOST_SLEEP_TIMES, 'That is too many sleep times.').map(needSleepTime),
  hidden: (keys) =>
    needList(keys, FEATURE_KEYS.length, 'Say which tiles to hide.').map((key) =>
      needOneOf(key, FEATURE_KEYS, 'There is no such tile.'),
    ),
};

export const adminSettingsRoutes = [
  get('/v1/admin/settings', (call): AdminSettings => {
    needGrownup(call);
    const { world, household, grant } = call;
    const { name, tz, dark, bigText, kidLock, screenLock, night, sleep, hidden } = household.settings;
    return {
      name,
      tz,
      zones: ZONES,
      dark,
      bigText,
      kidLock,
      screenLock,
      night,
      sleep,
      features: featuresOf(household),
      hidden,
      support: supportState(world, household),
      turn: grant.kind === 'turn',
      helping: grant.kind === 'support',
    };
  }),

  post('/v1/admin/settings', (call) => {
    needGrownup(call);
    const patch = call.body<Record<string, unknown>>();
    // All are checked before any is changed.
    const changes = Object.entries(CHECKS)
      .filter(([field]) => field in patch)
      .map(([field, check]) => [field, check(patch[field])]);
    Object.assign(call.household.settings, Object.fromEntries(changes));
  }),
];

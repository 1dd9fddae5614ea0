import type { AgeBand, LifeEconomy } from '@/features/games/life/records';
import { BANDS } from '@/features/games/life/rules/bands';
import type { LifeControls, PlayerControls } from '@/features/games/life/settings/records';
import { needGrownup } from '../../../core/guards';
import type { Household, Member } from '../../../core/household';
import { find, needNumber, needOneOf, refuse } from '../../../core/refuse';
import { get, post } from '../../../core/route';
import { perHousehold } from '../../../core/state';
import { NORA, THEO } from '../../../demo';
import { birthdaysOf } from '../../calendar/birthdays';
import { TOPICS } from './content/cards';
import { OUR_TOWN, TOWNS } from './content/things';

export const DIFFICULTIES = ['easy', 'normal', 'hard'] as const;

/** The oldest age of each band but the last. */
const OLDEST = [5, 7, 10, 13];
/** Ticks come every 30 seconds. After a longer gap than this, the player was away. */
const LONGEST_GAP_S = 45;
/** What "no limit" is sent as. */
const ALL_DAY_S = 24 * 60 * 60;

type Controls = Required<PlayerControls>;

// Theo plays a level below his age, so that the demo family shows every form of the screens.
const SAMPLES: Record<string, Partial<Controls>> = {
  [THEO.id]: { bandOverride: '6-7' },
  [NORA.id]: { minutesPerDay: 60, rewards: true },
};

const allControls = perHousehold(() => new Map<string, Controls>());

/** To be changed in place. */
export function controlsOf(household: Household, person: Pick<Member, 'id' | 'role'>): Controls {
  const controls = allControls(household).get(person.id) ?? {
    bandOverride: null,
    difficulty: 'normal',
    minutesPerDay: person.role === 'kid' ? 30 : null,
    topicsOff: [],
    location: null,
    rewards: false,
    ...(household.isDemo && SAMPLES[person.id]),
  };
  allControls(household).set(person.id, controls);
  return controls;
}

function autoBand(household: Household, person: Member): AgeBand {
  const born = birthdaysOf(household).members.get(person.id);
  if (person.role === 'grownup') return '14+';
  if (!born?.year) return '8-10';
  const { year, month, day } = household.local();
  const birthdayAhead = month < born.month || (month === born.month && day < born.day);
  const age = year - born.year - (birthdayAhead ? 1 : 0);
  return BANDS[OLDEST.findIndex((oldest) => age <= oldest)] ?? '14+';
}

/** The controls as the games apply them. */
export function levelOf(household: Household, person: Member) {
  const controls = controlsOf(household, person);
  const band = controls.bandOverride ?? autoBand(household, person);
  const econ: LifeEconomy = band === '4-5' ? 'small' : 'real';
  return { ...controls, band, econ, town: TOWNS.find(({ key }) => key === controls.location) ?? OUR_TOWN };
}

const playDays = perHousehold(() => new Map<string, { seconds: number; lastTick: number; paid: number }>());

/** Today's play time and what it paid into the real bank, to be changed in place. */
export function playDayOf(household: Household, personId: string) {
  const key = `${household.today()} ${personId}`;
  const day = playDays(household).get(key) ?? { seconds: 0, lastTick: 0, paid: 0 };
  playDays(household).set(key, day);
  return day;
}

export function countTick(household: Household, person: Member): void {
  const day = playDayOf(household, person.id);
  const gap = (household.now() - day.lastTick) / 1000;
  if (gap <= LONGEST_GAP_S && secondsLeft(household, person) > 0) day.seconds += gap;
  day.lastTick = household.now();
}

export function secondsLeft(household: Household, person: Member): number {
  const { minutesPerDay } = controlsOf(household, person);
  if (minutesPerDay === null) return ALL_DAY_S;
  return Math.max(0, Math.ceil(minutesPerDay * 60 - playDayOf(household, person.id).seconds));
}

const keysOf = (rows: { key: string }[]) => rows.map(({ key }) => key);

const CHECKS: { [Field in keyof Controls]: (value: unknown) => Controls[Field] } = {
  bandOverride: (band) => needOneOf(band, [null, ...BANDS], 'Pick an age level.'),
  difficulty: (difficulty) => needOneOf(difficulty, DIFFICULTIES, 'Pick a difficulty.'),
  minutesPerDay: (minutes) => (minutes === null ? null : needNumber(minutes, 1, 600, 'Pick the minutes.')),
  location: (key) => needOneOf(key, [null, ...keysOf(TOWNS)], 'Pick a place.'),
  rewards: (on) => needOneOf(on, [true, false], 'Say on or off.'),
  topicsOff(keys) {
    if (!Array.isArray(keys)) refuse(400, 'Pick the topics.');
    return keys.map((key) => needOneOf(key, keysOf(TOPICS), 'No such topic.'));
  },
};

export const lifeControlRoutes = [
  get('/v1/life/controls', (call): LifeControls => {
    needGrownup(call);
    const { household } = call;
    const people = [...household.kids, ...household.grownups].map((person) => ({
      id: person.id,
      name: person.name,
      color: person.color,
      playedToday: Math.round(playDayOf(household, person.id).seconds / 60),
      autoBand: autoBand(household, person),
      ...controlsOf(household, person),
    }));
    const locations = TOWNS.map(({ key, name }) => ({ key, name }));
    return { people, topics: TOPICS, locations, defaultLocation: OUR_TOWN.key };
  }),

  post('/v1/life/controls/:person', (call) => {
    needGrownup(call);
    const person = find(call.household.people, call.params.person, 'person');
    const body = call.body<Controls>();
    const [field, ...more] = (Object.keys(CHECKS) as (keyof Controls)[]).filter((name) => name in body);
    if (!field || more.length > 0) refuse(400, 'Change one thing at a time.');
    Object.assign(controlsOf(call.household, person), { [field]: CHECKS[field](body[field]) });
  }),
];

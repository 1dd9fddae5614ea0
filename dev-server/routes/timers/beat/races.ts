import { tokensAt } from '@/features/timers/beat/countdown';
import type { BeatGame, BeatRun, BeatState, TokenAmounts } from '@/features/timers/beat/records';
import { iso, MINUTE } from '../../../core/clock';
import type { Device, Household } from '../../../core/household';
import { newId } from '../../../core/ids';
import { perHousehold } from '../../../core/state';
import { IVY, NORA, THEO } from '../../../demo';

/** Seconds to get ready: longer when there is an announcement or a countdown to explain. */
const READY = { plain: 16, explained: 30 };

/** How long after its last move a run is still the current one. */
const CURRENT_FOR: Record<BeatState, number> = {
  running: Infinity,
  done: 30 * MINUTE,
  starred: 5 * MINUTE,
  stopped: -Infinity,
};

export interface Race {
  id: string;
  /** As it was at the start. */
  game: BeatGame;
  people: string[];
  deviceId: string | null;
  state: BeatState;
  ready: number;
  startedAt: number;
  /** Brought forward when a grown-up ends it. */
  endsAt: number;
  movedAt: number;
  tokens: TokenAmounts;
}

const TOY_TIDY: BeatGame = {
  id: 'toy-tidy',
  title: 'Toy Tidy',
  emoji: '🧸',
  minutes: 5,
  rules: 'Every toy back in its box',
};

const CLEAN_SWEEP: BeatGame = {
  id: 'clean-sweep',
  title: 'Clean Sweep',
  emoji: '🧹',
  minutes: 15,
  rules: 'Floors clear and the table wiped',
  go: 'Brooms up. Sweep!',
  countdownStart: 20,
  countdownEvery: 1,
};

export function newRace(game: BeatGame, people: string[], at: number, deviceId: string | null = null): Race {
  const ready = game.intro || game.countdownStart ? READY.explained : READY.plain;
  return {
    id: newId('race'),
    game: { ...game },
    people,
    deviceId,
    state: 'running',
    ready,
    startedAt: at,
    endsAt: at + ready * 1000 + game.minutes * MINUTE,
    movedAt: at,
    tokens: {},
  };
}

const stateOf = perHousehold((household): { games: BeatGame[]; races: Race[] } => {
  if (!household.isDemo) return { games: [], races: [] };
  const played = (game: BeatGame, daysAgo: number, tokens: TokenAmounts): Race => ({
    ...newRace(game, Object.keys(tokens), household.at(household.today(-daysAgo), '17:10')),
    state: 'starred',
    tokens,
  });
  return {
    games: structuredClone([CLEAN_SWEEP, TOY_TIDY]),
    races: [
      played(CLEAN_SWEEP, 4, { [NORA.id]: 5, [THEO.id]: 5 }),
      played(TOY_TIDY, 2, { [THEO.id]: 3, [IVY.id]: 4 }),
    ],
  };
});

/** The games, and the races oldest first, with those whose time has run out moved to done. */
export function beatOf(household: Household) {
  const state = stateOf(household);
  for (const race of state.races) {
    if (race.state === 'running' && race.endsAt <= household.now()) move(race, 'done', race.endsAt);
  }
  return state;
}

export function move(race: Race, state: BeatState, at: number): void {
  Object.assign(race, { state, movedAt: at, endsAt: Math.min(race.endsAt, at) });
}

/** The latest race while it matters, unless it was sent to another kitchen screen than `screen`. */
export function currentRace(household: Household, screen?: Device): Race | undefined {
  const race = beatOf(household).races.at(-1);
  if (!race || household.now() - race.movedAt > CURRENT_FOR[race.state]) return undefined;
  return screen && race.deviceId && race.deviceId !== screen.id ? undefined : race;
}

export function runOf(household: Household, race: Race): BeatRun {
  const { game, id, state, ready, tokens, startedAt } = race;
  const total = game.minutes * 60;
  const left = ready + total - (Math.min(household.now(), race.endsAt) - startedAt) / 1000;
  return {
    ...game,
    id,
    state,
    total,
    ready,
    tokens,
    left: state === 'running' ? Math.ceil(left) : 0,
    people: race.people
      .flatMap((personId) => household.people.filter((person) => person.id === personId))
      .map((person) => ({ id: person.id, name: person.name, color: person.color })),
    countdownLeft: tokensAt({ ...game, total }, left),
    started_at: iso(startedAt),
  };
}

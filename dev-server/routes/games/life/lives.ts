/*
 * Holds the life-game state of the people in a household, and decides who may play whose life,
 * which badges are due and what the browser gets to see. Routes first turn a call into a Player
 * with needPlayer or namedPlayer; both end in playerOf, which puts the stored life, the current
 * level and the matching purse side by side. Handlers then change that life in place, so later
 * calls find the changes. awardBadges has to run after such changes, and recordOf after that, for
 * its answer to show them. Real pay goes through reward, which keeps a daily count.
 */
import type { LifeEconomy, LifePerson, PastChoice, Titled } from '@/features/games/life/records';
import { detailed } from '@/features/games/life/rules/bands';
import { LOOK0 } from '@/features/games/life/rules/look';
import type { Household, Member } from '../../../core/household';
import { find, refuse } from '../../../core/refuse';
import type { Call } from '../../../core/route';
import { perHousehold } from '../../../core/state';
import { DAD, IVY, MOM, NORA, THEO } from '../../../demo';
import { earn } from '../earnings';
import { JOBS, type Job } from './content/careers';
import { levelOf, playDayOf, secondsLeft } from './controls';
import { lifeWords, LIVES } from './economy';
import { INTEREST_LABEL, isReached, type Purse } from './purse';

/** What "Play a new life" starts again. Coins and dollars are kept apart, since the age level can change. */
export function newLife(number: number) {
  const purses: Record<LifeEconomy, Purse> = {
    small: { econ: 'small', wallet: 3, jar: 0, goal: null },
    real: { econ: 'real', wallet: 200, jar: 0, goal: null },
  };
  // Each field is spelled out, also where it is undefined: the new-life verb copies this object
  // over the old life with Object.assign, and a key left out would keep its old value, such as the
  // last job. The number picks the way of living in turn, so with three entries in LIVES, life 4
  // would get LIVES[1].
  return {
    number,
    living: LIVES[number % LIVES.length] ?? LIVES[0],
    job: undefined as Job | undefined,
    month: 0,
    lastBills: undefined as number | undefined,
    purses,
  };
}

interface Life extends ReturnType<typeof newLife> {
  character: LifePerson['character'];
  progress: LifePerson['progress'];
  /** Things done at least once, for the badges. */
  deeds: Set<'tried' | 'goal' | 'sorted' | 'helped'>;
  /**
   * Ids of the badges given so far. awardBadges only adds to them, so a saver keeps the badge
   * after emptying the jar.
   */
  badges: string[];
  history: PastChoice[];
  /** The last day on which the daily question was answered. */
  answeredOn?: string;
}

export const BADGES: (Titled & { earned: (life: Life) => boolean })[] = [
  { id: 'job', emoji: '💼', title: 'First job', earned: ({ job }) => !!job },
  {
    id: 'explorer',
    emoji: '🧭',
    title: 'Job explorer',
    earned: ({ progress }) => progress.viewed.length >= 5,
  },
  { id: 'tried', emoji: '🎬', title: 'A day at work', earned: ({ deeds }) => deeds.has('tried') },
  {
    id: 'worker',
    emoji: '📬',
    title: 'Hard worker',
    // Days and months worked add up, so 4 days at work and 2 months are enough. Neither count goes
    // back to 0 with a new life.
    earned: ({ progress }) => progress.works + progress.months >= 6,
  },
  {
    id: 'saver',
    emoji: '🐷',
    title: 'Super saver',
    earned: ({ purses }) => purses.small.jar >= 10 || purses.real.jar >= 1000,
  },
  { id: 'goal', emoji: '🎯', title: 'Goal getter', earned: ({ deeds }) => deeds.has('goal') },
  { id: 'sorted', emoji: '🧺', title: 'Smart shopper', earned: ({ deeds }) => deeds.has('sorted') },
  { id: 'helped', emoji: '☂️', title: 'Ready for rain', earned: ({ deeds }) => deeds.has('helped') },
  { id: 'thinker', emoji: '🤔', title: 'Big thinker', earned: ({ progress }) => progress.decisions >= 5 },
  { id: 'streak', emoji: '📅', title: 'Three days in a row', earned: ({ progress }) => progress.streak >= 3 },
];

/** Gives the badges that are due, and returns those. */
export function awardBadges(life: Life): string[] {
  const fresh = BADGES.filter(({ id, earned }) => !life.badges.includes(id) && earned(life)).map(
    ({ id }) => id,
  );
  life.badges.push(...fresh);
  return fresh;
}

function firstLife(name: string, look: Partial<LifePerson['character']['look']> = {}): Life {
  return {
    ...newLife(0),
    character: { name, look: { ...LOOK0, ...look } },
    progress: { viewed: [], streak: 0, decisions: 0, months: 0, works: 0 },
    deeds: new Set(),
    badges: [],
    history: [],
  };
}

function norasLife(household: Household): Life {
  const life = firstLife(NORA.name, { skin: 2, hair: 7, hairColor: 1, outfit: 4 });
  const goal = { emoji: '🎮', label: 'Game console', saved: 100, price: 430, perTurn: 50 };
  life.job = find(JOBS, 'teacher', 'job');
  life.month = 2;
  life.purses.real = { econ: 'real', wallet: 640, jar: 1800, goal };
  life.progress = { viewed: ['teacher', 'vet'], streak: 1, decisions: 1, months: 2, works: 0 };
  life.answeredOn = household.today(-1);
  life.history = [{ day: life.answeredOn, emoji: '🎁', optEmoji: '🐷', label: 'Put it away' }];
  // Gives the badges for the job and for a jar of 1800 now, so that the first verb doesn't
  // announce them as fresh.
  awardBadges(life);
  return life;
}

const livesOf = perHousehold((household) => {
  if (!household.isDemo) return new Map<string, Life>();
  return new Map([
    [NORA.id, norasLife(household)],
    [THEO.id, firstLife(THEO.name, { skin: 2, hair: 4, outfit: 2 })],
    [IVY.id, firstLife(IVY.name, { skin: 1, hair: 5, hairColor: 2, outfit: 3, acc: 3 })],
    [MOM.id, firstLife(MOM.name, { skin: 3, hair: 2, outfit: 6 })],
    [DAD.id, firstLife(DAD.name, { skin: 1, hair: 1, hairColor: 1, outfit: 1, acc: 2 })],
  ]);
});

/** A person's life with everything that applies to it now. */
export function playerOf(household: Household, person: Member) {
  // Somebody without a stored life starts a first one. It is stored at once, because callers
  // change the returned object and the next call must find the same one.
  const life = livesOf(household).get(person.id) ?? firstLife(person.name);
  livesOf(household).set(person.id, life);
  const level = levelOf(household, person);
  // The purse is picked by the level of this moment, so a change from small to real shows the
  // other purse and leaves the first as it was.
  return { household, person, life, level, purse: life.purses[level.econ] };
}

export type Player = ReturnType<typeof playerOf>;

export function namedPlayer({ household, params }: Call<'person'>): Player {
  return playerOf(household, find(household.people, params.person, 'person'));
}

/** A kid plays only their own life. */
export function needPlayer(call: Call<'person'>): Player {
  if (call.role === 'kid' && call.person?.id !== call.params.person)
    refuse(403, 'That’s somebody else’s game.');
  return namedPlayer(call);
}

export function needTimeLeft({ household, person }: Player): void {
  if (secondsLeft(household, person) === 0) refuse(423, 'That’s all the play time for today.');
}

const MOST_PAID_A_DAY = 3;

/** Pays one into the real bank, where grown-ups allow it and the player is the one signed in. */
export function reward(call: Call, { household, person, level }: Player): number {
  const day = playDayOf(household, person.id);
  // A grown-up may play in a kid's life, but then the signed-in person is another one and nothing
  // is paid.
  if (!level.rewards || call.person?.id !== person.id || day.paid >= MOST_PAID_A_DAY) return 0;
  const paid = earn(household, person.id, 'learn', 1, 'Zozoriz Azuzor');
  // Counts what earn really gave, so a payment of 0 uses up none of the day's three.
  day.paid += paid;
  return paid;
}

export const titled = ({ id, emoji, title }: Titled): Titled => ({ id, emoji, title });

function comingFor({ band, econ }: Player['level']): string[] | undefined {
  if (detailed(band)) return undefined;
  return [...(econ === 'small' ? ['Paychecks and bills', 'Interest'] : []), 'Taxes', 'Comparing jobs'];
}

export function recordOf({ household, person, life, level }: Player): LifePerson {
  // Reads the purse from the life and not from the player: after new-life the player still holds
  // the old purse object.
  const { wallet, jar, goal } = life.purses[level.econ];
  return {
    person: { id: person.id, name: person.name },
    character: life.character,
    career: life.job ? titled(life.job) : null,
    band: level.band,
    econ: level.econ,
    wallet,
    jar,
    goal,
    goalDone: isReached(goal),
    life: life.living,
    lifeWords: lifeWords(life.living),
    month: life.month,
    daily: life.answeredOn !== household.today(),
    coming: comingFor(level),
    progress: life.progress,
    achievements: life.badges,
    lastMonth: life.lastBills ? { billsTotal: life.lastBills } : undefined,
    interest: level.econ === 'real' ? { label: INTEREST_LABEL } : null,
    today: { left: secondsLeft(household, person) },
  };
}

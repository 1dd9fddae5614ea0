/*
 * Answers the reading side of the life game (its home page, careers, job comparison, store,
 * questions and history) and two writes, the clock tick and the answer to a question. Most
 * handlers get a Player from needPlayer, which refuses a kid who asks for another's life. Pay and
 * bills are worked out anew for the player's town and level at each request. Questions travel
 * without their results, and a result is sent back only for the chosen option. The decide route
 * moves the streak on, adds to the history and pays for the daily question.
 */
import type {
  CompareColumn,
  Decided,
  LifeCareers,
  LifeComparison,
  LifeDecisions,
  LifeHome,
  LifeOption,
  LifeStore,
  Living,
} from '@/features/games/life/records';
import { totalOf } from '@/features/games/life/rules/money';
import type { Household } from '../../../core/household';
import { find, refuse } from '../../../core/refuse';
import { get, post } from '../../../core/route';
import { perHousehold } from '../../../core/state';
import { INDUSTRIES, JOBS, type Job } from './content/careers';
import type { Question } from './content/question';
import { QUESTIONS, questionsFor } from './content/questions';
import { itemsIn, madeUp, OUR_TOWN } from './content/things';
import { countTick, levelOf, secondsLeft } from './controls';
import { BIG_LIFE, billsOf, lifeWords, LIVES, payOf, paySlip } from './economy';
import {
  BADGES,
  namedPlayer,
  needPlayer,
  needTimeLeft,
  recordOf,
  reward,
  titled,
  type Player,
} from './lives';

/** A test clears `ready` to play a server that has no career facts yet. */
export const factsOf = perHousehold(() => ({ ready: true }));

export const builtOn = (household: Household): string => household.local().toFormat('LLLL yyyy');

/**
 * Copies the three fields by name, so the result of an option, which tells how the choice turns
 * out, doesn't reach the browser before an answer.
 */
const withoutResult = ({ key, emoji, label }: LifeOption): LifeOption => ({ key, emoji, label });
const asked = (question: Question) => ({ ...question, options: question.options.map(withoutResult) });

function todaysQuestion({ household, level }: Player): Question | undefined {
  const questions = questionsFor(level.band);
  // The day of the year picks the question, so it stays the same all day: day 133 with 10
  // questions gives index 3. An empty list gives undefined, as a remainder by 0 is NaN.
  return questions[household.local().ordinal % questions.length];
}

function columnOf({ level }: Player, job: Job, living: Living): CompareColumn {
  const { gross, takeHome, wage } = paySlip(job, level.town);
  const billsTotal = totalOf(billsOf(living, level.town, level.difficulty));
  return { career: titled(job), pay: { gross, takeHome }, billsTotal, left: takeHome - billsTotal, wage };
}

export const lifeTownRoutes = [
  get('/v1/life', ({ household, person, role }): LifeHome => {
    const { ready } = factsOf(household);
    const town = person ? levelOf(household, person).town : OUR_TOWN;
    const people = household.people.map((member) => {
      const { id, name, color } = member;
      return { id, name, color, role: member.role, band: levelOf(household, member).band };
    });
    const data = ready ? { location: town.name, built: builtOn(household) } : null;
    return { ready, me: person?.id ?? null, role, people, achievements: BADGES.map(titled), data };
  }),

  get('/v1/life/p/:person', (call) => recordOf(needPlayer(call))),

  // Anybody may read these: the family game's setup asks for those of its first player.
  get('/v1/life/p/:person/careers', (call): LifeCareers => {
    const { town } = namedPlayer(call).level;
    const careers = JOBS.map((job) => {
      // Keeps wages out of the answer, which gets the pay worked out for the town instead.
      const { wages: _, ...facts } = job;
      const related = JOBS.filter((other) => other !== job && other.industry === job.industry);
      return {
        ...facts,
        related: related.map(({ id }) => id),
        ooh: job.wages ? madeUp('schooling') : null,
        pay: payOf(job, town),
      };
    });
    const sources = { pay: 'made up for the game, not real statistics', education: 'made up too' };
    return { careers, industries: INDUSTRIES, built: builtOn(call.household), placeName: town.name, sources };
  }),

  get('/v1/life/p/:person/compare', (call): LifeComparison => {
    const player = needPlayer(call);
    const { living } = player.life;
    const [a, b] = [find(JOBS, call.query.a, 'job'), find(JOBS, call.query.b, 'job')];
    const same: LifeComparison['same'] = [columnOf(player, a, living), columnOf(player, b, living)];
    // On equal gross pay the first job counts as the better one. The better job then gets BIG_LIFE
    // and the other LIVES[0], to show that more pay can leave less: 4000 less 3800 leaves 200,
    // while 3000 less 2000 leaves 1000.
    const [better, worse] = same[0].pay.gross >= same[1].pay.gross ? [a, b] : [b, a];
    const higher = columnOf(player, better, BIG_LIFE);
    const lower = columnOf(player, worse, LIVES[0]);
    const lives = { higherLife: lifeWords(BIG_LIFE), lowerLife: lifeWords(LIVES[0]) };
    const example = { higher, lower, ...lives, higherPayLessLeft: higher.left < lower.left };
    return { life: lifeWords(living), same, example, built: builtOn(call.household) };
  }),

  get('/v1/life/p/:person/store', (call): LifeStore => ({
    items: itemsIn(needPlayer(call).level.econ),
    note: 'made up for the game.',
    built: builtOn(call.household),
  })),

  get('/v1/life/p/:person/decisions', (call): LifeDecisions => {
    const player = needPlayer(call);
    const today = todaysQuestion(player);
    const daily = today && recordOf(player).daily ? asked(today) : null;
    // Today's question stays out of the cards even after it is answered. The test is on the object
    // itself, so questionsFor must hand out the same objects each time.
    const others = questionsFor(player.level.band).filter((question) => question !== today);
    return { daily, cards: others.map(asked) };
  }),

  get('/v1/life/p/:person/history', (call) => ({ history: needPlayer(call).life.history })),

  post('/v1/life/p/:person/tick', (call) => {
    const { household, person } = needPlayer(call);
    countTick(household, person);
    return { timeUp: secondsLeft(household, person) === 0 };
  }),

  post('/v1/life/p/:person/decide', (call): Decided => {
    const player = needPlayer(call);
    needTimeLeft(player);
    const { household, life } = player;
    const body = call.body<{ card: string; choice: string; daily: boolean }>();
    const question = find(QUESTIONS, body.card, 'question');
    const option = question.options.find(({ key }) => key === body.choice) ?? refuse(400, 'Pick an answer.');

    const day = household.today();
    // The browser's word is not enough for a daily answer: it must be today's question for this
    // level, and the first such answer today. Otherwise it counts as a plain card, with no streak
    // and no pay.
    const daily = !!body.daily && question === todaysQuestion(player) && life.answeredOn !== day;
    if (daily) {
      // Must come before answeredOn is overwritten. Answered yesterday with a streak of 2 gives 3;
      // after a missed day it is 1.
      life.progress.streak = life.answeredOn === household.today(-1) ? life.progress.streak + 1 : 1;
      life.answeredOn = day;
    }
    life.progress.decisions++;
    life.history.unshift({ day, emoji: question.emoji, optEmoji: option.emoji, label: option.label });
    return {
      choice: withoutResult(option),
      result: option.result,
      daily,
      streak: life.progress.streak,
      earned: daily ? reward(call, player) : 0,
      others: question.options.filter((other) => other !== option).map(withoutResult),
    };
  }),
];

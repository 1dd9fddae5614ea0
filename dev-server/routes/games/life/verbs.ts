/*
 * Serves the actions of the life game, one POST route each, all built by verb. It finds the
 * player, refuses when play time is up, lets the action change the life and purse in place, gives
 * the badges now due and answers with the whole record. Days of work belong to the small economy
 * and months to the real one, and both need a job first. Checks stand before changes in each
 * action, since a refusal ends the call but undoes nothing.
 */
import type {
  Difficulty,
  LifeLook,
  LifeMonth,
  LifeSurprise,
  Verb,
  Verbs,
} from '@/features/games/life/records';
import { LOOK0, LOOK_PARTS } from '@/features/games/life/rules/look';
import { totalOf } from '@/features/games/life/rules/money';
import { find, needNumber, needOneOf, needText, refuse } from '../../../core/refuse';
import { post, type Call } from '../../../core/route';
import { JOBS, type Job } from './content/careers';
import { itemsIn } from './content/things';
import { billsOf, coinsADay, paySlip } from './economy';
import { awardBadges, needPlayer, needTimeLeft, newLife, recordOf, reward, type Player } from './lives';
import { drawCard, isReached, saveToGoal, settleMonth } from './purse';
import { builtOn } from './town';

const MONTHS_A_SURPRISE: Record<Difficulty, number> = { easy: 4, normal: 3, hard: 2 };

/** Every verb answers the whole player, with its own fields and the new badges beside it. */
function verb<V extends Verb>(
  name: V,
  run: (player: Player, body: Partial<Verbs[V]['body']>, call: Call) => Verbs[V]['own'] | void,
) {
  return post(`/v1/life/p/:person/${name as Verb}`, (call) => {
    const player = needPlayer(call);
    needTimeLeft(player);
    const own = run(player, call.body<Verbs[V]['body']>(), call) ?? {};
    const fresh = awardBadges(player.life);
    // The record is read last, after the action and the badges, so it shows both. The action's own
    // fields are spread over it and win where a name is the same.
    return { ...recordOf(player), ...own, fresh: fresh.length > 0 ? fresh : null };
  });
}

const needJob = ({ life }: Player): Job => life.job ?? refuse(409, 'Pick a job on Career Street first.');
const needItem = ({ level }: Player, id: unknown) => find(itemsIn(level.econ), id, 'thing');

function surprise(player: Player): LifeSurprise {
  const drawn = drawCard(player, player.level.topicsOff, player.level.difficulty);
  if (drawn.savingsHelped) player.life.deeds.add('helped');
  return drawn;
}

function liveMonth(player: Player): LifeMonth {
  const { household, life, level, purse } = player;
  const { gross, taxes, takeHome, wage } = paySlip(needJob(player), level.town);
  const bills = billsOf(life.living, level.town, level.difficulty);
  // Bills go before the goal. With 2000 of pay, 2300 of bills and 200 in the jar, the jar gives
  // 200 and the wallet falls by 100; interest is rounded down, here from 0.5 to 0. A wallet at 0
  // or below then puts nothing towards the goal.
  const settled = settleMonth(purse, takeHome, bills);
  saveToGoal(purse);
  // Counted before the surprise is looked up below: on hard it comes in months 2, 4 and 6. This
  // count starts again with a new life, while progress.months goes on.
  life.month++;
  life.progress.months++;
  life.lastBills = totalOf(bills);
  return {
    pay: { gross, ...taxes, takeHome, year: household.local().year },
    bills,
    ...settled,
    surprise: life.month % MONTHS_A_SURPRISE[level.difficulty] === 0 ? surprise(player) : null,
    wage,
    built: builtOn(household),
  };
}

function needLook(look: Partial<LifeLook> = {}): LifeLook {
  const checked = { ...LOOK0 };
  // Goes over the parts of LOOK0, so unknown parts in the request are ignored, and each value must
  // be an index into its list in LOOK_PARTS.
  for (const part of Object.keys(checked) as (keyof LifeLook)[])
    checked[part] = needNumber(look[part], 0, LOOK_PARTS[part].length - 1, 'Pick a look.');
  return checked;
}

export const lifeVerbRoutes = [
  verb('seen', ({ life }, { career, tried }) => {
    const { id } = find(JOBS, career, 'job');
    if (!life.progress.viewed.includes(id)) life.progress.viewed.push(id);
    if (tried) life.deeds.add('tried');
  }),

  verb('career', ({ life }, { career }) => {
    life.job = find(JOBS, career, 'job');
  }),

  verb('work', (player) => {
    const { life, level, purse } = player;
    if (level.econ !== 'small') refuse(409, 'You are paid by the month now.');
    const paid = coinsADay(needJob(player), level.town);
    purse.wallet += paid;
    life.progress.works++;
    saveToGoal(purse);
    return { paid };
  }),

  verb('month', (player) => {
    if (player.level.econ !== 'real') refuse(409, 'You are paid by the day now.');
    return { breakdown: liveMonth(player) };
  }),

  verb('move', ({ purse }, body) => {
    const from = needOneOf(body.from, ['wallet', 'jar'], 'Say where the money comes from.');
    const to = needOneOf(body.to, from === 'jar' ? ['wallet'] : ['jar', 'goal'], 'Say where it goes.');
    const amount = needNumber(body.amount, 1, purse[from], `There isn’t that much in your ${from}.`);
    if (to === 'goal') {
      if (!purse.goal) refuse(409, 'Pick a goal first.');
      // Moves no more than the goal still needs: of 50 with 30 to go, 30 move and 20 stay in the
      // wallet.
      saveToGoal(purse, amount);
      return;
    }
    purse[from] -= amount;
    purse[to] += amount;
  }),

  verb('buy', (player, { item }) => {
    const { price } = needItem(player, item);
    if (price > player.purse.wallet) refuse(409, 'There isn’t enough in your wallet yet. Go to work first!');
    player.purse.wallet -= price;
    return { bought: true };
  }),

  verb('goal', (player, body) => {
    const { purse } = player;
    const { emoji, label, price } = needItem(player, body.item);
    const perTurn = needNumber(body.perTurn, 1, 1000, 'Say how much to save.');
    // What was saved for the old goal counts towards the new one, and any more goes back to the wallet.
    const before = purse.goal?.saved ?? 0;
    // With 100 saved and a new price of 60, 60 is kept, so the new goal is already reached, and 40
    // goes back.
    const saved = Math.min(before, price);
    purse.wallet += before - saved;
    purse.goal = { emoji, label, price, perTurn, saved };
  }),

  verb('goal/claim', (player, _, call) => {
    if (!isReached(player.purse.goal)) refuse(409, 'Keep saving. You’re not there yet!');
    // The saved money goes with the goal; nothing returns to the wallet.
    player.purse.goal = null;
    player.life.deeds.add('goal');
    return { earned: reward(call, player) > 0 };
  }),

  verb('sort', (player, { answers }, call) => {
    if (!Array.isArray(answers) || answers.length === 0) refuse(400, 'Sort something first.');
    const marks = answers.map(({ item, as }) => {
      const { kind } = needItem(player, item);
      return { item, kind, right: as === kind };
    });
    player.life.deeds.add('sorted');
    reward(call, player);
    return { marks };
  }),

  verb('surprise', surprise),

  verb('character', ({ life }, { name, look }) => {
    life.character = { name: needText(name, 'Type a name.').slice(0, 30), look: needLook(look) };
  }),

  verb('new-life', ({ life }) => {
    // Writes over the same object, which stays the one stored for the person. Character, progress,
    // deeds, badges and history are not in newLife and so remain.
    Object.assign(life, newLife(life.number + 1));
  }),
];

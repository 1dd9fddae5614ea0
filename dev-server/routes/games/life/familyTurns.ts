import type {
  FinishBody,
  LifeFamilyGame,
  LifeFamilyMonth,
  LifeFamilySeat,
  Offer,
  PendingTurn,
  TurnOptions,
} from '@/features/games/life/family/records';
import type { AgeBand, Difficulty, LifeBill, LifeEconomy, Living } from '@/features/games/life/records';
import { money } from '@/features/games/life/rules/money';
import type { Household, Member } from '../../../core/household';
import { find, needNumber, needOneOf, refuse } from '../../../core/refuse';
import { JOBS, type Job } from './content/careers';
import type { Leaning } from './content/question';
import { questionsFor } from './content/questions';
import { GOALS, OUR_TOWN, ROOMS, type Project } from './content/things';
import { controlsOf, levelOf } from './controls';
import { drawFor } from './draw';
import { billsOf, coinBillsOf, coinsADay, homeNumbers, paySlip } from './economy';
import { drawCard, isReached, saveToGoal, settleMonth, type Purse } from './purse';

export interface Seat extends Purse {
  person: Member;
  band: AgeBand;
  job: Job;
  living: Living;
  rooms: string[];
  scores: Record<Leaning | 'goals', number>;
  /** How often the jar paid for a surprise. */
  rainyDays: number;
}

export interface Game extends Pick<
  LifeFamilyGame,
  'version' | 'status' | 'month' | 'months' | 'turn' | 'events'
> {
  id: string;
  difficulty: Difficulty;
  seats: Seat[];
  pending: PendingTurn | null;
}

const HOME = homeNumbers(OUR_TOWN);
const DOWN: Record<LifeEconomy, number> = { small: 20, real: HOME.down + HOME.closing };
const FIRST_JAR: Record<LifeEconomy, Record<Difficulty, number>> = {
  small: { easy: DOWN.small + 6, normal: 6, hard: 1 },
  real: { easy: DOWN.real + 2000, normal: 2000, hard: 200 },
};
/** A month's pay in coins is this much more than a day's, so that it covers the bills. */
const MONTHLY_COINS = 8;
const SCORE = { goal: 2, room: 1, house: 3 };

export const currentSeat = ({ seats, turn }: Game): Seat => seats[turn] ?? refuse(409, 'Nobody is playing.');

function note(game: Game, { person }: Seat, emoji: string, text: string): void {
  game.events.push({ emoji, who: person.name, text });
}

const canBuy = (seat: Seat) => seat.living.home === 'rent' && seat.jar >= DOWN[seat.econ];

function buyHome(game: Game, seat: Seat): void {
  seat.jar -= DOWN[seat.econ];
  seat.living.home = 'own';
  seat.scores.home += SCORE.house;
  note(game, seat, '🏡', 'Bought a home');
}

export function addSeat(household: Household, game: Game, wish: Partial<LifeFamilySeat>): void {
  const person = find(household.people, wish.personId, 'person');
  if (game.seats.some((seat) => seat.person === person)) refuse(400, `${person.name} is playing already.`);
  const { band, econ } = levelOf(household, person);
  const transport = needOneOf(wish.transport, ['car', 'bus'], 'Pick the car or the bus.');
  const seat: Seat = {
    person,
    band,
    econ,
    job: find(JOBS, wish.career, 'job'),
    living: { home: 'rent', adults: 1, kids: 0, transport },
    wallet: 0,
    jar: FIRST_JAR[econ][game.difficulty],
    goal: null,
    rooms: [],
    scores: { goals: 0, happy: 0, help: 0, home: 0 },
    rainyDays: 0,
  };
  game.seats.push(seat);
  if (wish.home !== 'own') return;
  if (canBuy(seat)) buyHome(game, seat);
  else note(game, seat, '🔑', 'Rents until the down payment is saved');
}

export function billsFor({ difficulty }: Game, { econ, living }: Seat): LifeBill[] {
  return econ === 'small' ? coinBillsOf(living) : billsOf(living, OUR_TOWN, difficulty);
}

function payFor({ econ, job }: Seat): Omit<LifeFamilyMonth, 'bills' | 'left'> {
  if (econ === 'small') return { econ, pay: coinsADay(job, OUR_TOWN) + MONTHLY_COINS };
  const { takeHome, gross, taxes, wage } = paySlip(job, OUR_TOWN);
  return { econ, pay: takeHome, gross, taxes, source: wage.source, wageEstimate: wage.estimate };
}

/** Plays the month and the card at once. The app only reveals them. */
export function startTurn(household: Household, game: Game): void {
  const seat = currentSeat(game);
  const pay = payFor(seat);
  const bills = billsFor(game, seat);
  const month = { ...pay, bills, ...settleMonth(seat, pay.pay, bills) };
  saveToGoal(seat);
  const { person, band } = seat;
  const { topicsOff } = controlsOf(household, person);
  const card = drawCard({ household, person, purse: seat }, topicsOff, game.difficulty);
  if (card.savingsHelped) seat.rainyDays++;

  const decision = drawFor(household, person.id, questionsFor(band));
  game.pending = { month, card, decision };
}

function offered(projects: Project[], { econ }: Seat): Offer[] {
  return projects.map(({ id, emoji, label, ...prices }) => ({ id, emoji, label, price: prices[econ] }));
}

export function optionsOf(seat: Seat): TurnOptions {
  const down = seat.living.home === 'own' ? null : DOWN[seat.econ];
  return {
    goals: offered(GOALS, seat),
    rooms: offered(ROOMS, seat).filter(({ id }) => !seat.rooms.includes(id)),
    home: { down, canBuy: canBuy(seat), buy: seat.econ === 'real' ? HOME : undefined },
  };
}

/** Refuses before anything has changed. */
function needChoices(seat: Seat, body: Partial<FinishBody>) {
  const { goals, rooms } = optionsOf(seat);
  const leaning = needOneOf(body.choice, ['happy', 'help', 'home'], 'Answer the question first.');
  const toJar = needNumber(
    body.toJar ?? 0,
    0,
    Math.max(0, seat.wallet),
    'There isn’t that much in the wallet.',
  );
  const room = body.room ? find(rooms, body.room, 'project') : undefined;
  if (room && room.price > seat.wallet - toJar)
    refuse(409, 'There isn’t enough for both. Save less this time.');
  if (body.buyHome && !canBuy(seat)) refuse(409, 'The piggy jar doesn’t hold the down payment yet.');
  if (!body.goal) return { leaning, toJar, room };

  if (seat.goal) refuse(409, 'One goal at a time!');
  const { emoji, label, price } = find(goals, body.goal, 'goal');
  const perTurn = needNumber(body.perTurn, 1, price, 'Say how much to save.');
  return { leaning, toJar, room, goal: { emoji, label, price, perTurn, saved: 0 } };
}

function passTurn(game: Game): void {
  game.pending = null;
  game.turn = (game.turn + 1) % game.seats.length;
  if (game.turn > 0) return;
  if (game.month === game.months) game.status = 'done';
  else game.month++;
}

export function finishTurn(game: Game, body: Partial<FinishBody>): void {
  const seat = currentSeat(game);
  const { leaning, toJar, room, goal } = needChoices(seat, body);
  seat.scores[leaning]++;
  if (toJar > 0) {
    seat.wallet -= toJar;
    seat.jar += toJar;
    note(game, seat, '🐷', `Saved ${money(seat.econ, toJar)}`);
  }
  if (room) {
    seat.wallet -= room.price;
    seat.rooms.push(room.id);
    seat.scores.home += SCORE.room;
    note(game, seat, room.emoji, `Fixed up the home: ${room.label}`);
  }
  if (seat.goal && isReached(seat.goal)) {
    note(game, seat, seat.goal.emoji, `Reached a goal: ${seat.goal.label}`);
    seat.scores.goals++;
    seat.scores.happy += SCORE.goal;
    seat.goal = null;
  }
  if (goal) {
    seat.goal = goal;
    note(game, seat, '🎯', `Picked a goal: ${goal.label}`);
  }
  if (body.buyHome) buyHome(game, seat);
  passTurn(game);
}

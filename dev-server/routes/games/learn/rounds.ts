/*
 * Runs learning rounds for a household: one route deals the questions and shares them out as
 * turns, the next hands out the first turn without an answer, and the third takes an answer and
 * marks it. Rounds live in the household's state, and a turn goes from waiting to asked to
 * answered, never back. Marking also pays points and money or counts a strike, and the last answer
 * writes the summary that `next` returns from then on.
 */
import type {
  Answer,
  AnswerResult,
  LearnQuestion,
  LearnRound,
  NextReply,
  RoundSummaryRow,
} from '@/features/games/learn/records';
import { MOST_PLAYERS } from '@/features/games/learn/round/settings';
import type { Random } from '@/foundation/random';
import { sumOf } from '@/foundation/sum';
import { learnGame } from '@/kits/games/catalogue/learn';
import { startingSettings } from '@/kits/games/catalogue/options';
import type { LearnGameDef, LearnSettings } from '@/kits/games/catalogue/records';
import { needKidPin } from '../../../core/guards';
import type { Household } from '../../../core/household';
import { newId } from '../../../core/ids';
import { find, needNumber, needOneOf, refuse } from '../../../core/refuse';
import { get, post, type Call } from '../../../core/route';
import { perHousehold } from '../../../core/state';
import { payRulesOf } from '../../bank/rules';
import { earn, hasBank, todayOf } from '../earnings';
import { isReader } from '../games';
import { addPoints } from '../scores';
import { raceBestsOf, timed } from './bests';
import { deal, roundLength } from './deal';
import { diceOf } from './dice';
import { isRight, linesToRead, type Problem } from './problem';
import { strike } from './rushing';

/**
 * `askedAt` is missing until the question is handed out, and `answered` until it is marked. The
 * problem holds the right answer, so a Turn must not be sent to a player as it is.
 */
interface Turn {
  id: string;
  personId: string;
  problem: Problem;
  askedAt?: number;
  answered?: { result: AnswerResult; ms: number; earned: number };
}

interface Round {
  id: string;
  game: LearnGameDef;
  settings: LearnSettings;
  players: string[];
  turns: Turn[];
  /** Who has had the round's one warning that costs nothing. */
  warned: Set<string>;
  summary?: RoundSummaryRow[];
}

/** A kid who can't read can't have heard the question any sooner. */
export const LOCK_MS = 2000;
/** An answer any quicker is rushed, except in a race. */
export const MIN_MS = 800;

/**
 * A test seeds `random`, puts the next round's questions into `queued`, or puts into `results` what is to be
 * laid over the next answers' results.
 */
export const learningOf = perHousehold(() => ({
  rounds: [] as Round[],
  random: Math.random as Random,
  /** What each game has asked so far, by its key and settings. */
  asked: new Map<string, Set<string>>(),
  queued: [] as Problem[],
  results: [] as Partial<AnswerResult>[],
}));

/** The first question of the round that has no answer yet. */
export const openTurn = (round: Round | undefined) => round?.turns.find(({ answered }) => !answered);

function needSettings(game: LearnGameDef, opts: LearnSettings = {}): LearnSettings {
  for (const [name, value] of Object.entries(opts)) {
    const offered = (game.opts ?? []).flat().map((option) => option.value[name]);
    needOneOf(value, offered, 'That game has no such setting.');
  }
  // The defaults come first, so their keys keep one order however `opts` was sent. The JSON made
  // from these settings, which tells one kind of round from another, relies on that.
  return { ...startingSettings(game), ...opts };
}

function needPlayers({ household }: Call, players: unknown): string[] {
  // A kid picked twice counts once, and anything but an array becomes an empty list, which falls
  // short of the least number of players, 1.
  const ids = Array.isArray(players) ? [...new Set<unknown>(players)] : [];
  needNumber(ids.length, 1, MOST_PLAYERS, 'Pick who’s playing.');
  return ids.map((id) => find(household.people, id, 'person').id);
}

function needAnswer(call: Call, { input, choices }: Problem): Answer {
  // The problem decides which field counts, not the sender: with an input only `value` is used,
  // and otherwise `pick`, which runs from 0 to 3 for four choices.
  const { pick, value } = call.body<{ pick: number; value: number }>();
  return input
    ? { value: needNumber(value, 0, Number.MAX_SAFE_INTEGER, 'Build your answer first.') }
    : { pick: needNumber(pick, 0, choices.length - 1, 'Pick an answer first.') };
}

function questionOf(household: Household, round: Round, turn: Turn): LearnQuestion {
  const { id, personId, problem } = turn;
  const reader = isReader(household, personId);
  // Fields are copied by name so that `answer`, `answerLabel` and `why` stay on the server until
  // the turn is marked.
  return {
    id,
    personId,
    n: round.turns.indexOf(turn) + 1,
    total: round.turns.length,
    reader,
    lockMs: reader ? 0 : LOCK_MS,
    minMs: MIN_MS,
    read: linesToRead(problem),
    parts: problem.parts,
    choices: problem.choices,
    input: problem.input,
  };
}

function summaryOf(household: Household, { game, settings, players, turns }: Round): RoundSummaryRow[] {
  return players.map((personId) => {
    // The empty array makes flatMap drop other players' turns and those without an answer.
    const answers = turns.flatMap((turn) => (turn.personId === personId && turn.answered) || []);
    const total = (field: 'ms' | 'earned') => sumOf(answers, (answer) => answer[field]);
    const right = answers.filter(({ result }) => result.right).length;
    const row = { person_id: personId, right, asked: answers.length, earned: total('earned') };
    if (!game.race) return row;
    return timed(household, row, { opts: settings, thinkingMs: total('ms'), alone: players.length === 1 });
  });
}

function mark(household: Household, round: Round, turn: Turn, answer: Answer, ms: number): AnswerResult {
  const { personId, problem } = turn;
  const { game, warned } = round;
  const result: AnswerResult = {
    right: isRight(problem, answer),
    rushed: ms < MIN_MS && !game.race,
    why: problem.why,
    answerLabel: problem.answerLabel,
    answer: problem.input ? -1 : problem.answer,
    done: turn === round.turns.at(-1),
  };
  // Stored before the summary is made, so that summaryOf finds the last answer too. `earned` is
  // filled in below, once the pay is known.
  turn.answered = { result, ms, earned: 0 };

  if (result.rushed) {
    // The warning is looked up before it is noted, so a first rushed answer is free and the second
    // is a strike. Right or wrong, a rushed answer earns nothing.
    if (warned.has(personId)) result.strike = strike(household, personId);
    warned.add(personId);
  } else if (result.right) {
    addPoints(household, personId, game.key, 1);
    const { perRight } = payRulesOf(household).learn;
    turn.answered.earned = earn(household, personId, 'learn', perRight, game.title);
  }
  if (hasBank(household, personId)) result.today = todayOf(household, personId);
  if (result.done) result.summary = round.summary = summaryOf(household, round);
  // With `results` empty this assigns undefined, which changes nothing.
  return Object.assign(result, learningOf(household).results.shift());
}

export const learnRoutes = [
  post('/v1/games/learn/rounds', (call) => {
    needKidPin(call, 'games');
    const body = call.body<LearnRound>();
    const game = learnGame(body.game) ?? refuse(400, 'No such game.');
    const settings = needSettings(game, body.opts);
    const players = needPlayers(call, body.players);
    const { rounds, random, queued, asked } = learningOf(call.household);
    const kind = JSON.stringify([game.key, settings]);
    const earlier = asked.get(kind) ?? new Set();
    // The set is in the map before `deal` gets it, so whatever `deal` adds to it is still there
    // for later rounds of the same kind.
    asked.set(kind, earlier);

    // A filled queue gives all its problems to this round, however many there are, and is left
    // empty.
    const problems =
      queued.length > 0
        ? queued.splice(0)
        : deal(diceOf(random), game.key, settings, roundLength(game.key, players.length), earlier);
    const turns = problems.map((problem, i) => ({
      id: newId('question'),
      personId: players[i % players.length] ?? '',
      problem,
    }));
    const round = { id: newId('round'), game, settings, players, turns, warned: new Set<string>() };
    rounds.push(round);
    return { roundId: round.id };
  }),

  post('/v1/games/learn/rounds/:id/next', ({ household, params, now }): NextReply => {
    const round = find(learningOf(household).rounds, params.id, 'round');
    const turn = openTurn(round);
    if (!turn) return { done: true, summary: round.summary };
    // Asking again keeps the first time, so loading the question twice does not restart the lock.
    turn.askedAt ??= now;
    return { question: questionOf(household, round, turn) };
  }),

  post('/v1/games/learn/questions/:id/answer', (call): AnswerResult => {
    const { household, params, now } = call;
    // Only turns already handed out are searched, so a question can't be answered ahead of its
    // time.
    const asked = learningOf(household).rounds.flatMap((round) =>
      round.turns.flatMap((turn) =>
        turn.askedAt === undefined ? [] : { id: turn.id, askedAt: turn.askedAt, round, turn },
      ),
    );
    const { round, turn, askedAt } = find(asked, params.id, 'question');
    if (turn.answered) refuse(400, 'That question has its answer.');

    const answer = needAnswer(call, turn.problem);
    const ms = needNumber(call.body<{ clientMs: number }>().clientMs, 0, Infinity, 'Say how long it took.');
    // The lock goes by the server's clock, not by `clientMs`. The refusal comes before `mark`, so
    // the turn stays open for another try.
    if (!isReader(household, turn.personId) && now - askedAt < LOCK_MS)
      refuse(409, 'Listen to the whole question first.');
    return mark(household, round, turn, answer, ms);
  }),

  get('/v1/games/learn/best/factrace', ({ household }) => ({ best: [...raceBestsOf(household).values()] })),
];

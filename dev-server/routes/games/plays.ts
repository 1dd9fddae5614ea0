/*
 * Opens and closes single plays of the household's games, and gives points, pay and lesson passes
 * for them. Opening checks the game, its mode and the players and notes the server's time.
 * Finishing finds that play by its id, takes a result once, works out whether it came too soon and
 * hands over to rewardTyping or rewardGame. Both add points to the scores and pay through earn,
 * but each has its own rule for what a play that was too fast still counts for.
 */
import { accuracyOf, stars, wpmOf } from '@/features/games/typing/scoring';
import { playGame } from '@/kits/games/catalogue/play';
import type { PlayResult, PlayReward, PlayStart } from '@/kits/games/play/records';
import { MINUTE } from '../../core/clock';
import { needKidPin } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needNumber, needOneOf, refuse } from '../../core/refuse';
import { post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { payInto } from '../bank/ledger';
import { payRulesOf } from '../bank/rules';
import { earn, hasBank } from './earnings';
import { passedBy } from './games';
import { addPoints, TITLES } from './scores';
import { bestRace, runsOf } from './typing';

interface Play extends PlayStart {
  id: string;
  openedAt: number;
  result?: PlayResult;
}

/** A play that is finished sooner earns nothing. */
export const SHORTEST_PLAY = 5000;
const SHORTEST_MEAL = 3 * MINUTE;

export const POINTS = { win: 3, draw: 1, lose: 0 };
/** These nearly always end in a loss, and score by the level reached. */
const SCORED_BY_LEVEL = ['simon', 'g2048'];
const LESSON_GAMES = ['chesslearn', 'typing'];

export const playsOf = perHousehold((): Play[] => []);

function needStart(call: Call): PlayStart {
  const { game = '', mode, players } = call.body<PlayStart>();
  const def = playGame(game);
  if (!def && !LESSON_GAMES.includes(game)) refuse(400, 'No such game.');
  if (typeof mode !== 'string') refuse(400, 'Pick how to play.');
  const way = def?.modes.find(({ value }) => value === mode);
  // The easy chess computer is played only at the end of the lessons, so the catalogue does not list it.
  const afterLessons = game === 'chess' && mode === 'easy';
  if (def?.modes.length && !way && !afterLessons) refuse(400, 'Pick how to play.');
  if (!Array.isArray(players)) refuse(400, 'Pick who’s playing.');
  // A mode for two takes from 2 players up to its max, or exactly 2 without one; other modes take
  // exactly 1. The rewards rely on there being at least one player.
  needNumber(players.length, way?.two ? 2 : 1, way?.two ? (way.max ?? 2) : 1, 'Pick who’s playing.');
  return { game, mode, players: players.map((id) => find(call.household.people, id, 'person').id) };
}

function needResult(call: Call, { players, game }: Play): PlayResult {
  const body = call.body<PlayResult>();
  const result = needOneOf(body.result, ['win', 'lose', 'draw'], 'Say how it ended.');
  // The winner is a place in players, counted from 0, not a person's id. With a single player it
  // may be left out, and rewardGame then takes the first.
  if (result === 'win' && players.length > 1) needNumber(body.winner, 0, players.length - 1, 'Say who won.');
  if (game === 'typing' && !body.typing) refuse(400, 'Send the keys that were typed.');
  return { ...body, result };
}

function pass(household: Household, { game, mode }: Play, personId: string): void {
  const passed = passedBy(household, game, personId);
  // Changes the list from passedBy in place, so that has to be the stored list and not a copy.
  if (!passed.includes(mode)) passed.push(mode);
}

function rewardTyping(household: Household, play: Play, result: PlayResult, tooFast: boolean): PlayReward {
  const [personId = ''] = play.players;
  const { keys = 0, right = 0, ms = 0 } = result.typing ?? {};
  const typing = {
    wpm: wpmOf(right, ms),
    accuracy: accuracyOf(right, keys),
    best: bestRace(household, personId),
  };
  const points = tooFast ? 0 : stars(right, keys);
  // With no stars, or too fast, the run isn't kept, the lesson isn't passed and nothing is paid.
  // The best above was read before this run joins the list, so a record is compared with the old
  // one.
  if (points === 0) return { points, earned: 0, tooFast, typing };

  const isLesson = /^l\d+$/.test(play.mode);
  if (isLesson) pass(household, play, personId);
  if (isLesson || play.mode === 'race')
    runsOf(household).push({ personId, mode: play.mode, at: household.now(), keys, right, ms });
  addPoints(household, personId, play.game, points);
  const pay = points * payRulesOf(household).learn.perRight;
  return { points, earned: earn(household, personId, 'learn', pay, 'Typing'), tooFast, typing };
}

function rewardGame({ household, role }: Call, play: Play, result: PlayResult, tooFast: boolean): PlayReward {
  const { game, players } = play;
  const winner = result.result === 'win' ? players[result.winner ?? 0] : undefined;
  // Stands before the check for speed, so a lesson won quickly is still passed, though it earns
  // nothing.
  if (winner && game === 'chesslearn') pass(household, play, winner);
  if (tooFast) return { points: 0, earned: 0, tooFast };

  const points = SCORED_BY_LEVEL.includes(game) ? (result.level ?? 0) : POINTS[result.result];
  // A win scores for the winner alone, a draw or loss for each player. That matters for games
  // scored by level, where a loss still brings points.
  for (const personId of winner ? [winner] : players) addPoints(household, personId, game, points);
  if (!winner) return { points, earned: 0, tooFast };

  const { learn, play: playing } = payRulesOf(household);
  const title = TITLES[game] ?? game;
  const learning = game === 'chesslearn' || playGame(game)?.tab === 'learn';
  const earned = learning
    ? earn(household, winner, 'learn', POINTS.win * learn.perRight, title)
    : earn(household, winner, 'play', playing.perWin, title);

  // Only a grown-up can promise a token.
  const star = game === 'race' && !!result.star && role === 'grownup' && hasBank(household, winner);
  if (star) payInto(household, winner, 1, `⭐ ${title}`);
  return { points, earned, tooFast, star };
}

export const playRoutes = [
  post('/v1/games/play', (call) => {
    needKidPin(call, 'games');
    const play = { ...needStart(call), id: newId('play'), openedAt: call.now };
    playsOf(call.household).push(play);
    return { playId: play.id };
  }),

  post('/v1/games/play/:id/finish', (call): PlayReward => {
    const play = find(playsOf(call.household), call.params.id, 'game');
    if (play.result) refuse(409, 'That game is over already.');
    // Set as soon as the result passes its checks, so a refused one leaves the play open, while a
    // second finish gets 409.
    const result = (play.result = needResult(call, play));
    const tooFast = call.now - play.openedAt < (play.game === 'race' ? SHORTEST_MEAL : SHORTEST_PLAY);
    return play.game === 'typing'
      ? rewardTyping(call.household, play, result, tooFast)
      : rewardGame(call, play, result, tooFast);
  }),
];

import { other, type Pair, type Side } from '@/features/games/board/turns';
import { AT_HOME, KITCHEN_PLAYER } from '@/features/games/families/records';
import type {
  NewTurnGame,
  TurnActions,
  TurnGameAnswer,
  TurnGameList,
  TurnGameSettings,
} from '@/features/games/families/records';
import { isTurnGame, TURN_GAMES, TURN_RULES } from '@/features/games/families/rules/turnGames';
import { REACTIONS } from '@/features/games/families/texts';
import { isRecord } from '@/foundation/json';
import type { AttentionAnswer } from '@/shell/chips/records';
import { needGrownup, needKidPin } from '../../../core/guards';
import { find, needOneOf, refuse } from '../../../core/refuse';
import { get, post, type Call } from '../../../core/route';
import { bothAllow, connectionsOf } from '../../media/links';
import {
  allows,
  finish,
  isHome,
  matchesOf,
  matchesWith,
  newMatch,
  referee,
  reward,
  turnSettingsOf,
} from './matches';
import type { Match, Seat } from './matches';
import { attentionText, recordOf, sideOf } from './viewing';

const SETTINGS = ['nameShare', 'turnPush', 'remotePays'] as const;
const MOVE_HOURS = [null, 24, 72, 168];

const matchOf = (call: Call<'id'>) => find(matchesWith(call.world, call.household), call.params.id, 'game');

function needStatus(call: Call<'id'>, ...wanted: Match['status'][]): Match {
  const match = matchOf(call);
  if (wanted.includes(match.status)) return match;
  return refuse(409, match.status === 'playing' ? 'That game has already begun.' : 'That game is over.');
}

function needSide(call: Call, match: Match, asked?: unknown): Side {
  return sideOf(call, match, asked) ?? refuse(403, 'That isn’t your game.');
}

function needPlayer({ household }: Call, player: unknown): string {
  return player === KITCHEN_PLAYER ? player : find(household.people, player, 'person').id;
}

/** Who plays for the caller's family. A kid may only choose themselves. */
function needOurPlayer(call: Call, player: unknown): string {
  needKidPin(call, 'games');
  if (call.role === 'kid' && player !== call.person?.id) refuse(403, 'You can only pick yourself.');
  return needPlayer(call, player);
}

function needAllowed({ world }: Call, seats: Pair<Seat>): void {
  if (!allows(world, seats, 'games')) refuse(403, 'Games are switched off with that family.');
  const kidPlays = seats.some(({ household, player }) => household.kids.some(({ id }) => id === player));
  if (kidPlays && !allows(world, seats, 'kidsGames')) refuse(403, 'Kids can’t play that family right now.');
}

function needSeats(call: Call): Pair<Seat> {
  const { world, household } = call;
  const { family, player, opponent } = call.body<NewTurnGame>();
  const ours = { household, player: needOurPlayer(call, player) };
  if (family === AT_HOME) {
    // Two kitchen screens can play each other, but nobody can play themselves.
    if (opponent === player && player !== KITCHEN_PLAYER) refuse(400, 'Pick two different players.');
    return [ours, { household, player: needPlayer(call, opponent) }];
  }
  const connection = connectionsOf(world, household).find(({ link }) => link.id === family);
  return [ours, { household: connection?.other ?? refuse(404, 'That family isn’t connected any more.') }];
}

/** At home the other player now goes first. Another family is invited anew, by whoever asks. */
function rematchSeats({ household }: Call, match: Match): Pair<Seat> {
  const first = isHome(match) || match.seats[1].household === household ? 1 : 0;
  const { player } = match.seats[first];
  const second = match.seats[other(first)];
  return [
    { household, player },
    { household: second.household, player: isHome(match) ? second.player : undefined },
  ];
}

function add(call: Call, match: Match): Match {
  needAllowed(call, match.seats);
  matchesOf(call.world).unshift(match);
  return match;
}

function answerDraw(call: Call, match: Match, accepted: boolean): void {
  if (match.drawOffer === null) refuse(409, 'Nobody has offered a draw.');
  if (needSide(call, match, other(match.drawOffer)) === match.drawOffer)
    refuse(403, 'Wait for their answer.');
  if (accepted) finish(match, null, 'draw');
  match.drawOffer = null;
}

const answer = (call: Call, match: Match, side?: unknown, note?: string): TurnGameAnswer => ({
  game: recordOf(call, match, side),
  note,
});

export const turnGameRoutes = [
  get('/v1/turn-games', (call): TurnGameList => {
    const { world, household, role, person } = call;
    return {
      games: matchesWith(world, household).map((match) => recordOf(call, match)),
      catalog: TURN_GAMES.map((key) => ({ key, title: TURN_RULES[key].title, emoji: TURN_RULES[key].emoji })),
      families: connectionsOf(world, household).map((connection) => ({
        id: connection.link.id,
        name: connection.other.settings.name,
        games: bothAllow(connection, 'games'),
        kids: bothAllow(connection, 'kidsGames'),
      })),
      people: household.people.map((each) => ({ id: each.id, name: each.name, role: each.role })),
      role,
      me: person?.id,
      settings: turnSettingsOf(household),
    };
  }),

  post('/v1/turn-games', (call) => {
    const { game, opts, moveHours = null } = call.body<NewTurnGame>();
    if (!isTurnGame(game)) refuse(400, 'Pick a game.');
    const choices = {
      opts: isRecord(opts) ? opts : {},
      moveHours: MOVE_HOURS.includes(moveHours) ? moveHours : refuse(400, 'Pick a move timer.'),
    };
    return answer(call, add(call, newMatch(game, needSeats(call), choices)));
  }),

  post('/v1/turn-games/settings', (call) => {
    needGrownup(call);
    const body = call.body<TurnGameSettings>();
    const name =
      SETTINGS.find((each) => typeof body[each] === 'boolean') ?? refuse(400, 'Say what to change.');
    turnSettingsOf(call.household)[name] = !!body[name];
  }),

  get('/v1/turn-games/attention', (call): AttentionAnswer => ({
    items: matchesWith(call.world, call.household).flatMap((match) => {
      const text = attentionText(call, match);
      return text ? { id: match.id, text } : [];
    }),
  })),

  get('/v1/turn-games/:id', (call) => answer(call, matchOf(call), Number(call.query.side))),

  post('/v1/turn-games/:id/accept', (call) => {
    const match = needStatus(call, 'invited');
    const [host, guest] = match.seats;
    if (guest.household !== call.household) refuse(403, 'Wait for their answer.');
    const seats: Pair<Seat> = [
      host,
      { ...guest, player: needOurPlayer(call, call.body<TurnActions['accept']>().player) },
    ];
    needAllowed(call, seats);
    Object.assign(match, { seats, status: 'playing', turnSince: call.now });
    return answer(call, match);
  }),

  post('/v1/turn-games/:id/decline', (call) => {
    const match = needStatus(call, 'invited');
    match.status = match.seats[0].household === call.household ? 'cancelled' : 'declined';
    return answer(call, match);
  }),

  post('/v1/turn-games/:id/move', (call) => {
    const { move, side } = call.body<TurnActions['move']>();
    const match = needStatus(call, 'playing');
    const note = referee(match, needSide(call, match, side), move);
    reward(match);
    return answer(call, match, side, note);
  }),

  post('/v1/turn-games/:id/draw', (call) => {
    const match = needStatus(call, 'playing');
    const { action } = call.body<TurnActions['draw']>();
    needOneOf(action, ['offer', 'accept', 'decline'], 'Say yes or no to the draw.');
    if (action !== 'offer') answerDraw(call, match, action === 'accept');
    else if (match.drawOffer !== null) refuse(409, 'A draw has been offered already.');
    else match.drawOffer = needSide(call, match);
    return answer(call, match);
  }),

  post('/v1/turn-games/:id/resign', (call) => {
    const { side } = call.body<TurnActions['resign']>();
    const match = needStatus(call, 'playing');
    finish(match, other(needSide(call, match, side)), 'resign');
    reward(match);
    return answer(call, match, side);
  }),

  post('/v1/turn-games/:id/react', (call) => {
    const match = needStatus(call, 'playing', 'done');
    needAllowed(call, match.seats);
    const { reaction } = call.body<TurnActions['react']>();
    match.seats[needSide(call, match)].reaction = needOneOf(reaction, REACTIONS, 'Pick one of the buttons.');
    return answer(call, match);
  }),

  post('/v1/turn-games/:id/rematch', (call) => {
    const match = needStatus(call, 'done');
    const { game, opts, moveHours, rematch } = match;
    if (call.role === 'kid') needSide(call, match);
    if (rematch?.status === 'invited' || rematch?.status === 'playing') return answer(call, rematch);
    match.rematch = add(call, newMatch(game, rematchSeats(call, match), { opts, moveHours }));
    return answer(call, match.rematch);
  }),
];

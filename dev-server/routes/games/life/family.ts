import type {
  FamilyPlayer,
  FinishBody,
  LifeFamilyGame,
  LifeFamilyGameRow,
  NewFamilyGame,
} from '@/features/games/life/family/records';
import { newId } from '../../../core/ids';
import { find, needNumber, needOneOf, refuse } from '../../../core/refuse';
import { get, post, type Call } from '../../../core/route';
import { perHousehold } from '../../../core/state';
import { OUR_TOWN } from './content/things';
import { DIFFICULTIES } from './controls';
import { boardOf, seated, summaryOf } from './familyScores';
import { addSeat, currentSeat, finishTurn, optionsOf, startTurn, type Game, type Seat } from './familyTurns';
import { titled } from './lives';
import { builtOn } from './town';

/** Newest first. */
export const familyGamesOf = perHousehold((): Game[] => []);

/** Grown-ups and kitchen screens may take anybody's turn, and a kid only their own. */
function isMyTurn({ role, person }: Call, game: Game): boolean {
  return game.status === 'playing' && (role !== 'kid' || person?.id === currentSeat(game).person.id);
}

function playerIn(seat: Seat): FamilyPlayer {
  const { band, econ, wallet, jar, goal, job, living } = seat;
  return { ...seated(seat), band, econ, wallet, jar, goal, career: titled(job), life: living };
}

function viewOf(call: Call, game: Game): LifeFamilyGame {
  const { version, status, month, months, turn, pending, events } = game;
  return {
    version,
    status,
    month,
    months,
    turn,
    pending,
    events,
    myTurn: isMyTurn(call, game),
    current: seated(currentSeat(game)),
    players: game.seats.map(playerIn),
    options: pending ? optionsOf(currentSeat(game)) : undefined,
    board: boardOf(game),
    data: { place: OUR_TOWN.name, built: builtOn(call.household) },
    summary: status === 'playing' ? undefined : summaryOf(game),
  };
}

function rowOf(game: Game): LifeFamilyGameRow {
  const { id, status, month, months, seats } = game;
  return { id, status, month, months, current: currentSeat(game).person.name, players: seats.map(seated) };
}

const gameIn = ({ household, params }: Call<'id'>) => find(familyGamesOf(household), params.id, 'game');

function verb(name: 'start' | 'finish' | 'end', run: (game: Game, call: Call) => void) {
  return post(`/v1/life/games/:id/${name}`, (call) => {
    const game = gameIn(call);
    if (game.status !== 'playing') refuse(409, 'This game is over.');
    if (name !== 'end' && !isMyTurn(call, game)) refuse(403, `It’s ${currentSeat(game).person.name}’s turn.`);
    run(game, call);
    game.version++;
    return viewOf(call, game);
  });
}

export const lifeFamilyRoutes = [
  get('/v1/life/games', ({ household }) => ({ games: familyGamesOf(household).map(rowOf) })),

  post('/v1/life/games', (call) => {
    const { months, difficulty, players } = call.body<NewFamilyGame>();
    if (!Array.isArray(players)) refuse(400, 'Pick who’s playing.');
    needNumber(players.length, 1, 6, 'Pick one to six players.');
    const game: Game = {
      id: newId('life'),
      version: 1,
      status: 'playing',
      month: 1,
      months: needOneOf(months, [6, 12, 24, 60], 'Pick how long to play.'),
      difficulty: needOneOf(difficulty, DIFFICULTIES, 'Pick how to start.'),
      turn: 0,
      seats: [],
      pending: null,
      events: [],
    };
    for (const player of players) addSeat(call.household, game, player);
    familyGamesOf(call.household).unshift(game);
    return { id: game.id };
  }),

  get('/v1/life/games/:id', (call) => viewOf(call, gameIn(call))),

  // When two devices start one turn, both get the same month.
  verb('start', (game, { household }) => {
    if (!game.pending) startTurn(household, game);
  }),

  verb('finish', (game, call) => {
    if (!game.pending) refuse(409, 'Go to work first.');
    finishTurn(game, call.body<FinishBody>());
  }),

  verb('end', (game, { role, person }) => {
    const alone = game.seats.every((seat) => seat.person.id === person?.id);
    if (role === 'kid' && !alone) refuse(403, 'Ask a grown-up to end the game for everyone.');
    game.status = 'done';
    game.pending = null;
  }),
];

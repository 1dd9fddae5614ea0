import { other, sideToMove, type Pair, type Side } from '@/features/games/board/turns';
import type { TurnGame, TurnGameSettings } from '@/features/games/families/records';
import type { Fields } from '@/features/games/families/rules/rule';
import { playMove, startGame, TURN_RULES } from '@/features/games/families/rules/turnGames';
import type { TurnGameKey, TurnGameState } from '@/features/games/families/rules/turnGames';
import { HOUR } from '../../../core/clock';
import type { Household } from '../../../core/household';
import { newId } from '../../../core/ids';
import { refuse } from '../../../core/refuse';
import { perHousehold, perWorld } from '../../../core/state';
import type { World } from '../../../core/world';
import { payRulesOf } from '../../bank/rules';
import { bothAllow, connectionsOf } from '../../media/links';
import { earn } from '../earnings';
import { POINTS } from '../plays';
import { addPoints } from '../scores';
import { SAMPLES } from './samples';

export interface Seat {
  household: Household;
  /** A person's id, or "kitchen". An invited family has none until it says yes. */
  player?: string;
  reaction?: string;
}

/** A game as the server keeps it, with nothing hidden. */
export interface Match
  extends
    Pick<TurnGame, 'id' | 'game' | 'status' | 'result'>,
    Required<Pick<TurnGame, 'drawOffer' | 'moveHours' | 'winner'>> {
  seats: Pair<Seat>;
  opts: Fields;
  state: TurnGameState;
  /** When the side to move got its turn. */
  turnSince: number;
  /** The game that "Play again" made, so that both sides pressing it make only one. */
  rematch?: Match;
}

export const turnSettingsOf = perHousehold((): TurnGameSettings => ({
  nameShare: true,
  turnPush: false,
  remotePays: false,
}));

export const isHome = ({ seats }: Pick<Match, 'seats'>) => seats[0].household === seats[1].household;

export function newMatch(game: TurnGameKey, seats: Pair<Seat>, more: Partial<Match> = {}): Match {
  return {
    id: newId('match'),
    game,
    seats,
    status: seats[1].player ? 'playing' : 'invited',
    opts: {},
    state: startGame(game, more.opts ?? {}),
    turnSince: seats[0].household.now(),
    drawOffer: null,
    moveHours: null,
    winner: null,
    ...more,
  };
}

/** Every family's games, the newest first. */
export const matchesOf = perWorld((world): Match[] => {
  const seatOf = (player: string): Seat => {
    const household = world.households.find(({ people }) => people.some(({ id }) => id === player));
    return household ? { household, player } : refuse(500, `Nobody has the id "${player}".`);
  };
  return SAMPLES.map(({ id, game, players, moves, state, cancelled }) => {
    const [host, guest] = [seatOf(players[0]), seatOf(players[1])];
    if (cancelled) return newMatch(game, [host, { household: guest.household }], { id, status: 'cancelled' });
    const match = newMatch(game, [host, guest], { id, ...(state && { state }) });
    for (const move of moves) referee(match, sideToMove(match.state), move);
    return match;
  });
});

export function allows(world: World, seats: Pair<Seat>, what: 'games' | 'kidsGames'): boolean {
  const connections = connectionsOf(world, seats[0].household);
  return (
    isHome({ seats }) ||
    connections.some((each) => each.other === seats[1].household && bothAllow(each, what))
  );
}

export function finish(match: Match, winner: Side | null, result: string): void {
  Object.assign(match, { status: 'done', winner, result, drawOffer: null });
}

/** A win always scores. It pays at home, and against another family only where a grown-up has said so. */
export function reward(match: Match): void {
  if (match.winner === null) return;
  const { household, player = '' } = match.seats[match.winner];
  if (!household.nameOf(player)) return;
  addPoints(household, player, match.game, POINTS.win);
  if (isHome(match) || turnSettingsOf(household).remotePays)
    earn(household, player, 'play', payRulesOf(household).play.perWin, TURN_RULES[match.game].title);
}

/** Makes the move by the app's own rules, or refuses it in their words. Gives the move's note. */
export function referee(match: Match, side: Side, move: unknown): string | undefined {
  const outcome = playMove(match.game, match.state, side, move);
  if (!outcome.ok) refuse(400, outcome.why);
  if (sideToMove(outcome.s) !== sideToMove(match.state)) match.turnSince = match.seats[side].household.now();
  match.state = outcome.s;
  if (outcome.s.end) finish(match, outcome.s.end.winner, 'board');
  return outcome.note;
}

/** Nothing runs by itself here, so a lost link or a run-out timer is noticed when the game is looked at. */
function catchUp(world: World, match: Match): Match {
  const { status, moveHours, turnSince } = match;
  if ((status === 'playing' || status === 'invited') && !allows(world, match.seats, 'games'))
    match.status = 'stopped';
  else if (status === 'playing' && moveHours && world.clock.now() > turnSince + moveHours * HOUR) {
    finish(match, other(sideToMove(match.state)), 'time');
    reward(match);
  }
  return match;
}

export function matchesWith(world: World, household: Household): Match[] {
  const ours = matchesOf(world).filter(({ seats }) => seats.some((seat) => seat.household === household));
  return ours.map((match) => catchUp(world, match));
}

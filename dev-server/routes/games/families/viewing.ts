import { sideToMove, type Side } from '@/features/games/board/turns';
import { KITCHEN_PLAYER, type TurnGame, type TurnGameSide } from '@/features/games/families/records';
import { TURN_RULES, viewFor } from '@/features/games/families/rules/turnGames';
import { NAME_HIDDEN } from '@/features/games/families/texts';
import type { Call } from '../../../core/route';
import { allows, isHome, turnSettingsOf, type Match, type Seat } from './matches';

/** A person plays their own side. The kitchen's is played on a kitchen screen, by anybody but a kid in a turn. */
function plays({ household, person, shared, role }: Call, seat: Seat): boolean {
  if (seat.household !== household || !seat.player) return false;
  return seat.player === KITCHEN_PLAYER ? shared && role !== 'kid' : seat.player === person?.id;
}

/** The side that the caller acts for. Whoever plays both gets the one that they ask for, or else the one to move. */
export function sideOf(call: Call, match: Match, asked?: unknown): Side | null {
  const mine = ([0, 1] as const).filter((side) => plays(call, match.seats[side]));
  if (mine.length < 2) return mine[0] ?? null;
  return mine.find((side) => side === asked) ?? sideToMove(match.state);
}

function sideRecord(call: Call, seat: Seat): TurnGameSide {
  const { household, player, reaction } = seat;
  const family = household.settings.name;
  const ours = household === call.household;
  const kitchen = player === KITCHEN_PLAYER;
  const name = kitchen ? 'Kitchen' : household.nameOf(player);
  const named = name && (ours || turnSettingsOf(household).nameShare);
  const nameless = ours ? family : NAME_HIDDEN + family;
  return {
    name: player && (named ? name : nameless),
    family,
    ours,
    me: plays(call, seat),
    kitchen,
    personId: ours && !kitchen ? player : undefined,
    reaction,
  };
}

/** The game as the caller may see it. */
export function recordOf(call: Call, match: Match, askedSide?: unknown): TurnGame {
  const { id, game, status, seats, state, drawOffer, moveHours, winner, result } = match;
  const turn = sideToMove(state);
  const viewSide = sideOf(call, match, askedSide);
  const playing = status === 'playing';
  const started = !!seats[1].player;
  return {
    id,
    game,
    title: TURN_RULES[game].title,
    status,
    live: allows(call.world, seats, 'games'),
    turn,
    yourTurn: playing && viewSide === turn,
    ourTurn: playing && seats[turn].household === call.household,
    home: isHome(match),
    invitedUs: status === 'invited' && seats[1].household === call.household,
    sides: [sideRecord(call, seats[0]), sideRecord(call, seats[1])],
    view: started ? viewFor(game, state, viewSide) : undefined,
    viewSide,
    drawOffer,
    canResign: playing && viewSide !== null,
    moveHours,
    winner,
    result,
  };
}

/** The line of a game's chip, or none where the game does not wait for the caller. */
export function attentionText(call: Call, match: Match): string | undefined {
  const { title, invitedUs, yourTurn, ourTurn, turn, sides } = recordOf(call, match);
  if (invitedUs) return call.role === 'kid' ? undefined : `${sides[0].name} invites you to ${title}`;
  if (yourTurn) return `Your turn: ${title}`;

  const kidToMove = call.household.kids.some(({ id }) => id === sides[turn].personId);
  const told =
    call.role === 'device' ? kidToMove : call.role === 'grownup' && turnSettingsOf(call.household).turnPush;
  return ourTurn && told ? `${sides[turn].name}’s turn: ${title}` : undefined;
}

import type { Pair, Side } from '../board/turns';
import type { TurnGame, TurnGameSide } from './records';

/** The only messages that can pass between families. */
export const REACTIONS = ['👍', '😮', '😂', 'Good game!'];

export const NAME_HIDDEN = 'Player from ';

export function sideLabel({ name, family, ours }: TurnGameSide, home: boolean): string {
  if (!name) return family;
  return home || ours || name.startsWith(NAME_HIDDEN) ? name : `${name} (${family})`;
}

export const labelOf = ({ sides, home }: TurnGame, side: Side) => sideLabel(sides[side], home);

export function vsText(game: TurnGame): string {
  if (game.status !== 'invited') return `${labelOf(game, 0)} vs ${labelOf(game, 1)}`;
  return game.invitedUs ? `${labelOf(game, 0)} invites you` : `Waiting for ${game.sides[1].family}`;
}

function resultText(game: TurnGame): string {
  const { winner, result } = game;
  if (winner == null) return 'A draw';
  const won = `${game.sides[winner].me ? 'You' : labelOf(game, winner)} won`;
  if (result === 'resign') return `${won} (the other side gave up)`;
  return result === 'time' ? `${won} (on time)` : won;
}

export function stateText(game: TurnGame): string {
  switch (game.status) {
    case 'invited':
      return game.invitedUs ? 'Invite: pick who plays' : 'Invite sent';
    case 'stopped':
      return 'Stopped';
    case 'declined':
      return 'Said no thanks';
    case 'cancelled':
      return 'Invite taken back';
    case 'done':
      return resultText(game);
    default:
      if (!game.live) return 'Stopped';
      return game.yourTurn ? 'Your turn!' : `${labelOf(game, game.turn)}’s turn`;
  }
}

const COLOUR_WORDS: Partial<Record<string, Pair<string>>> = {
  chess: ['white', 'black'],
  ttt: ['X', 'O'],
  c4: ['red', 'yellow'],
};

export const colourWord = ({ game }: TurnGame, side: Side) => (COLOUR_WORDS[game] ?? ['red', 'blue'])[side];

export function drawText(game: TurnGame, by: Side): string {
  const own = game.sides[by].ours && by === game.viewSide;
  return own ? 'You offered a draw.' : `${labelOf(game, by)} offers a draw.`;
}

import type { MeRecord, Role } from '@/foundation/session/records';
import type { Side } from '../board/turns';
import type { TurnGame } from './records';

export const isRunning = ({ status, live }: TurnGame) => status === 'playing' && live;

/** The viewer plays both sides, and may choose one of them for this screen. */
export const bothMine = ({ home, sides }: TurnGame) => home && sides[0].me && sides[1].me;

export function waitsForOtherScreen(game: TurnGame, chosen: Side | undefined): boolean {
  return bothMine(game) && chosen !== undefined && chosen !== game.turn;
}

/** Both sides may still move their ships. */
const beforeFirstShot = ({ view }: TurnGame) => !!view && 'shots' in view && view.shots === 0;

export function canMoveIn(game: TurnGame, chosen: Side | undefined): boolean {
  const { viewSide, sides } = game;
  const placingShips = beforeFirstShot(game) && viewSide != null && sides[viewSide].me;
  return isRunning(game) && ((game.yourTurn && !waitsForOtherScreen(game, chosen)) || placingShips);
}

/** How a kitchen screen passes between its own side and a person's. */
export type HandOver = { to: 'person'; personId: string } | { to: 'kitchen' };

export function handOverIn(
  game: TurnGame,
  { role, shared }: Pick<MeRecord, 'role' | 'shared'>,
): HandOver | null {
  const { ours, kitchen, personId } = game.sides[game.turn];
  if (!isRunning(game) || game.yourTurn || !game.ourTurn) return null;
  if (kitchen) return shared && role === 'kid' ? { to: 'kitchen' } : null;
  return role === 'device' && ours && personId ? { to: 'person', personId } : null;
}

const HEADINGS = ['Invites for you', 'Your turn', 'Waiting for them', 'Invites sent', 'Finished'] as const;
const MOST_FINISHED = 20;

function headingOf(game: TurnGame, role: Role): (typeof HEADINGS)[number] {
  if (game.status === 'invited') return game.invitedUs ? 'Invites for you' : 'Invites sent';
  if (!isRunning(game)) return 'Finished';
  return game.yourTurn || (game.ourTurn && role !== 'kid') ? 'Your turn' : 'Waiting for them';
}

/** The sections of the list that hold a game. */
export function sectionsOf(games: readonly TurnGame[], role: Role) {
  return HEADINGS.map((heading) => {
    const under = games.filter((game) => headingOf(game, role) === heading);
    return { heading, games: heading === 'Finished' ? under.slice(0, MOST_FINISHED) : under };
  }).filter((section) => section.games.length > 0);
}

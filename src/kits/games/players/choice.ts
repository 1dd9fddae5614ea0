import { listed } from '@/foundation/words';
import type { GamesInfo, PlayerChoice } from '../records';

interface Tap extends Pick<GamesInfo, 'role' | 'me'> {
  max: number;
  min?: number;
  value: PlayerChoice;
  id: string;
}

export function kidsFirst<Someone extends { role?: string }>(people: readonly Someone[]): Someone[] {
  return [...people.filter((one) => one.role === 'kid'), ...people.filter((one) => one.role !== 'kid')];
}

/** On a kid's own turn the kid always plays, in seat 0. */
export function withKidFirst({ role, me }: Pick<GamesInfo, 'role' | 'me'>, ids: PlayerChoice): PlayerChoice {
  return role === 'kid' && me ? [me, ...ids.filter((id) => id !== me)] : ids;
}

/** The players of the next game. A kid whose turn has begun since the last one takes its first seat. */
export function nextPlayers({ role, me }: Pick<GamesInfo, 'role' | 'me'>, ids: PlayerChoice): PlayerChoice {
  if (role !== 'kid' || !me || ids[0] === me) return ids;
  return [me, ...(ids.includes(me) ? ids.filter((id) => id !== me) : ids.slice(1))];
}

/** The choice after a tap on a name. A kid stays in their own game; when it is full, the oldest drops out. */
export function togglePlayer({ role, me, max, min = 1, value, id }: Tap): PlayerChoice {
  const kid = role === 'kid';
  if (kid && id === me) return value;
  if (value.includes(id)) return kid && value.length <= min ? value : value.filter((one) => one !== id);
  if (kid && max < 2) return value;
  const joined = [...value, id];
  if (joined.length <= max) return joined;
  return kid && me ? [me, ...joined.filter((one) => one !== me).slice(1 - max)] : joined.slice(-max);
}

/** A kid on their own turn can't leave their own game, but may take over somebody else's. */
export function canChangePlayers(
  { role, me }: Pick<GamesInfo, 'role' | 'me'>,
  max: number,
  players: PlayerChoice,
): boolean {
  return role !== 'kid' || max >= 2 || !players.some((id) => id === me);
}

/** `versus` is true against the computer and false when taking turns. */
export function playersLine(names: string[], versus?: boolean): string {
  const [first, second] = names;
  if (names.length === 0) return 'Nobody is playing';
  if (names.length === 1) return versus ? `${first} vs 🤖` : `${first} is playing`;
  if (names.length === 2 && versus === undefined) return `${first} vs ${second}`;
  return `${listed(names)} take turns`;
}

/** Cuts a players' line into pieces, so that each name can be drawn in its owner's colour. */
export function splitAtNames<Player extends { name: string }>(line: string, players: Player[]) {
  const pieces: { text: string; player?: Player }[] = [];
  let rest = line;
  for (const player of players) {
    const at = rest.indexOf(player.name);
    if (at < 0) continue;
    pieces.push({ text: rest.slice(0, at) }, { text: player.name, player });
    rest = rest.slice(at + player.name.length);
  }
  return [...pieces, { text: rest }];
}

/*
 * Keeps the list of outside apps that a household's grown-ups have let in. `connect` clears any
 * matching earlier entry through `disconnect` and then adds the new one at the end, so the list
 * stays in order of connection.
 */
import type { AccessKind } from '@/setup/entry/consent/records';
import { HOUR } from '../../core/clock';
import type { Household, Member } from '../../core/household';
import { newId } from '../../core/ids';
import { perHousehold } from '../../core/state';
import { DAD } from '../../demo';

interface Allowed {
  clientId: string;
  name: string;
  host: string;
  kind: AccessKind;
  /** The grown-up who tapped Allow. */
  person: Member;
}

interface ConnectedApp extends Allowed {
  id: string;
  created_at: number;
  last_used: number;
}

function sampleApps(household: Household): ConnectedApp[] {
  // Taken from the household itself, because people are compared by identity when connections are
  // matched.
  const person = household.people.find(({ id }) => id === DAD.id);
  if (!person) return [];
  const times = { created_at: household.now() - 98.6 * HOUR, last_used: household.now() - 11 * HOUR };
  return [
    {
      id: newId('app'),
      clientId: 'claude',
      name: 'Claude',
      host: 'claude.ai',
      kind: 'full',
      person,
      ...times,
    },
  ];
}

export const connectedOf = perHousehold((household) => ({ apps: sampleApps(household) }));

export function disconnect(household: Household, matches: (app: ConnectedApp) => boolean): void {
  const connected = connectedOf(household);
  // Puts a new array in place of the old one, so callers should ask `connectedOf` again and not
  // hold on to `apps`.
  connected.apps = connected.apps.filter((app) => !matches(app));
}

/** Allowing an app once more replaces that grown-up's earlier connection. */
export function connect(household: Household, allowed: Allowed): void {
  // Both must match, since two grown-ups can each have their own connection to one app.
  disconnect(household, ({ clientId, person }) => clientId === allowed.clientId && person === allowed.person);
  const now = household.now();
  connectedOf(household).apps.push({ ...allowed, id: newId('app'), created_at: now, last_used: now });
}

/*
 * Lets grown-ups see and revoke connected apps, and make or delete sign-ins for Home Assistant. A
 * sign-in made here is kept in the household's bin and also registered with the world's outside
 * apps under the same id. Once allowed, it appears among the connections with that id as
 * `clientId`, so deleting it has to clear all three places.
 */
import type { ConnectedApps, HouseClient, MadeClient } from '@/features/admin/connectors/records';
import { Bin, drop } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import { newId, newSecret } from '../../core/ids';
import { find, refuse } from '../../core/refuse';
import { get, post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { outsideAppsOf } from '../setup/consent';
import { connectedOf, disconnect } from './apps';

const MY_HOME_ASSISTANT = 'https://my.home-assistant.io/redirect/oauth';

const clientsOf = perHousehold(() => new Bin<HouseClient>());

function returnAddress(haUrl: string | undefined): string {
  if (!haUrl) return MY_HOME_ASSISTANT;
  // Both tests are needed: `canParse` alone takes other schemes, and the pattern alone takes an
  // address with no host.
  if (!/^https?:\/\//.test(haUrl) || !URL.canParse(haUrl))
    refuse(400, 'Start the address with http:// or https://.');
  // The path starts with a slash, so the host and port are kept and any path that was typed is
  // replaced.
  return new URL('/auth/external/callback', haUrl).href;
}

export const connectorRoutes = [
  get('/v1/connector/apps', (call): ConnectedApps => {
    const viewer = needGrownup(call);
    // The person is cut down to a name, and `mine` marks the viewer's own connections.
    const apps = connectedOf(call.household).apps.map(({ clientId: _clientId, person, ...app }) => {
      return { ...app, person: person.name, mine: person === viewer };
    });
    return { apps, mcpUrl: new URL('/mcp', call.request.url).href };
  }),

  post('/v1/connector/apps/:id/revoke', (call) => {
    needGrownup(call);
    // Looking it up first means an unknown id is refused and not quietly ignored.
    const unwanted = find(connectedOf(call.household).apps, call.params.id, 'app');
    disconnect(call.household, (app) => app === unwanted);
  }),

  get('/v1/connector/house-clients', (call) => {
    needGrownup(call);
    const { apps } = connectedOf(call.household);
    // Several grown-ups may have connected the same client. The latest connection counts, and with
    // none the answer is null.
    const lastUse = (id: string) => apps.findLast(({ clientId }) => clientId === id)?.last_used ?? null;
    return {
      clients: clientsOf(call.household).live.map((client) => ({ ...client, last_used: lastUse(client.id) })),
    };
  }),

  post('/v1/connector/house-clients', (call): MadeClient => {
    needGrownup(call);
    const redirectUri = returnAddress(call.body<{ haUrl: string }>().haUrl);
    const { id, name } = clientsOf(call.household).add({
      id: `house-${newId('house')}`,
      name: 'Home Assistant',
      created_at: call.now,
    });
    outsideAppsOf(call.world).push({ id, name, redirectUri, kinds: ['house'] });
    // Nothing here trades a code for a token, so the secret need not be kept.
    return { clientId: id, clientSecret: newSecret() };
  }),

  post('/v1/connector/house-clients/:id/delete', (call) => {
    needGrownup(call);
    const clients = clientsOf(call.household);
    const client = find(clients.live, call.params.id, 'sign-in');
    clients.remove(client);
    const known = outsideAppsOf(call.world);
    drop(known, find(known, client.id, 'sign-in'));
    // Matches by client and not by person, so the connections of all grown-ups through this
    // sign-in end.
    disconnect(call.household, ({ clientId }) => clientId === client.id);
  }),
];

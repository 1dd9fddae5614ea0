import type { AccessKind, AuthorizeRequest, ConsentTicket, Offer } from '@/setup/entry/consent/records';
import { MINUTE } from '../../core/clock';
import type { Household, Member } from '../../core/household';
import { newSecret } from '../../core/ids';
import { needOneOf, refuse } from '../../core/refuse';
import { openPost } from '../../core/route';
import { perWorld } from '../../core/state';
import type { World } from '../../core/world';
import { logActivity } from '../admin/activity/log';
import { connect } from '../connectors/apps';
import { checkCredentials, type Credentials } from '../session/auth';

const TICKET_LIFE_MS = 5 * MINUTE;

interface OutsideApp {
  id: string;
  name: string;
  redirectUri: string;
  kinds: AccessKind[];
}

interface Asking {
  app: OutsideApp;
  request: AuthorizeRequest;
}

export const RECIPE_BUDDY: OutsideApp = {
  id: 'recipe-buddy',
  name: 'Recipe Buddy',
  redirectUri: 'https://buddy.example/connected',
  kinds: ['full', 'house'],
};

/** The apps that may ask for access. */
export const outsideAppsOf = perWorld(() => [{ ...RECIPE_BUDDY }]);

const ticketsOf = perWorld(
  () => new Map<string, Asking & { household: Household; person: Member; until: number }>(),
);

/** The user is sent back only to the address that the app registered. */
function appOf(world: World, request: AuthorizeRequest): OutsideApp | undefined {
  return outsideAppsOf(world).find(
    ({ id, redirectUri }) => id === request.client_id && redirectUri === request.redirect_uri,
  );
}

const hostOf = ({ redirectUri }: OutsideApp) => new URL(redirectUri).host;

function isSound(request: AuthorizeRequest): boolean {
  return (
    request.response_type === 'code' && !!request.code_challenge && request.code_challenge_method === 'S256'
  );
}

function sendBack({ app, request: { state } }: Asking, answer: Record<string, string>) {
  const values = new URLSearchParams(state ? { ...answer, state } : answer);
  return { redirectTo: `${app.redirectUri}?${values.toString()}` };
}

export const consentRoutes = [
  openPost('/v1/oauth/authorize/check', ({ world, body }) => {
    const request = body<AuthorizeRequest>();
    const app = appOf(world, request);
    if (!app) return { show: 'Hobri doesn’t know that app.' };
    if (!isSound(request)) return sendBack({ app, request }, { error: 'invalid_request' });
    return {
      client: app.name,
      kinds: app.kinds,
      what: 'lists, notes, chores and the calendar',
      house: 'add to lists, start timers and read out the calendar',
      host: hostOf(app),
    } satisfies Offer;
  }),

  openPost('/v1/oauth/authorize/sign-in', ({ world, body, now }): ConsentTicket => {
    const { request = {}, login = {} } = body<{ request: AuthorizeRequest; login: Partial<Credentials> }>();
    const app = appOf(world, request);
    if (!app || !isSound(request)) refuse(400, 'That app sent a request Hobri can’t accept.');
    const { household, person } = checkCredentials(world, login);
    if (person.role !== 'grownup') refuse(403, 'Only a grown-up can connect an app.');
    const ticket = newSecret();
    ticketsOf(world).set(ticket, { app, request, household, person, until: now + TICKET_LIFE_MS });
    return { ticket, family: household.settings.name, name: person.name };
  }),

  openPost('/v1/oauth/authorize/decide', ({ world, body, now }) => {
    const { ticket = '', allow, kind } = body<{ ticket: string; allow: boolean; kind: AccessKind }>();
    const asking = ticketsOf(world).get(ticket);
    ticketsOf(world).delete(ticket);
    if (!asking || now >= asking.until) refuse(400, 'That took too long. Sign in again.');
    const { app, household, person } = asking;
    const access = needOneOf(kind, app.kinds, 'That app can’t have that kind of access.');
    if (allow)
      connect(household, { clientId: app.id, name: app.name, host: hostOf(app), kind: access, person });
    logActivity(household, allow ? 'connector_allowed' : 'connector_denied', person.name, {
      client: app.name,
    });
    return sendBack(asking, allow ? { code: newSecret() } : { error: 'access_denied' });
  }),
];

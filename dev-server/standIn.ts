import { ApiError, type ErrorBody } from '@/foundation/server/errors';
import { createApi, tokenOf } from './core/api';
import { listenOn, type Listening } from './core/listen';
import { createNetwork } from './core/network';
import type { Route } from './core/route';
import { serveSite } from './core/site';
import type { Holder, TokenKind, TokenPair } from './core/tokens';
import { World } from './core/world';
import { seedDemo } from './demo';
import { withActivityLog } from './routes/admin/activity/feed';
import * as modules from './routes/all';

export interface StandInOptions {
  /** Where the server's clock starts; the real time otherwise. */
  now?: number | string | Date;
  /** A test's own routes, which win over the modules'. */
  routes?: Route[];
}

/** A person or a device, such as `MOM` or `KITCHEN`. */
export interface Somebody {
  id: string;
}

export type StandIn = ReturnType<typeof createStandIn>;

const SERVER_PATHS = /^\/(v1|download)\//;
const IN_PROCESS = 'http://stand-in.test';

/** One whole family server in memory, sharing nothing with any other. */
export function createStandIn({ now, routes = [] }: StandInOptions = {}) {
  const world = new World();
  if (now !== undefined) world.clock.set(now);
  const households = seedDemo(world);
  const api = createApi(world, [...routes, ...Object.values(modules).flat().map(withActivityLog)]);
  const network = createNetwork(api);
  let listening: Listening | undefined;

  async function serveApi(request: Request): Promise<Response> {
    const response = await network.send(request);
    response.headers.set('x-orvo-time', String(world.clock.now()));
    // A staff member's device stays on its own channel during a support session.
    const channel = world.tokens.peek(tokenOf(request))?.login.household.channel;
    if (channel) response.headers.set('x-orvo-channel', channel);
    if (!response.headers.has('cache-control')) response.headers.set('cache-control', 'no-store');
    return response;
  }

  function holderOf({ id }: Somebody): Holder {
    for (const household of world.households) {
      const device = household.devices.find((row) => row.id === id);
      const person = device?.owner ?? household.people.find((row) => row.id === id);
      if (device ?? person) return { household, person, device };
    }
    throw new Error(`No person or device has the id "${id}".`);
  }

  const tokensFor = (who: Somebody): TokenPair => world.tokens.signIn(holderOf(who));

  /** Calls the API from that person's own phone or from that device, past the log and all trouble. */
  function as(who: Somebody) {
    const send =
      (method: string) =>
      async <Answer = unknown>(path: string, json?: object): Promise<Answer> => {
        const headers = { authorization: `Bearer ${tokensFor(who).accessToken}` };
        const response = await api(
          new Request(IN_PROCESS + path, { method, headers, body: JSON.stringify(json) }),
        );
        const answer = (await response.json()) as Answer & ErrorBody;
        if (!response.ok) throw new ApiError(response.status, answer.error ?? '');
        return answer;
      };
    return { get: send('GET'), post: send('POST'), put: send('PUT'), del: send('DELETE') };
  }

  return {
    world,
    clock: world.clock,
    ...households,
    ...network.controls,
    as,
    tokensFor,
    expireTokens: (kind: TokenKind = 'device') => world.tokens.expire(kind),

    /** Stands in for the global `fetch`, whatever the host; a bare path will do too. */
    fetch: (input: string | URL | Request, init?: RequestInit): Promise<Response> =>
      serveApi(new Request(typeof input === 'string' ? new URL(input, IN_PROCESS) : input, init)),

    /** Serves the API, and the web build in `siteDir`, on loopback. Gives the address. */
    async listen(port = 0, siteDir?: string): Promise<string> {
      listening = await listenOn(port, (request) =>
        siteDir && !SERVER_PATHS.test(new URL(request.url).pathname)
          ? serveSite(siteDir, request)
          : serveApi(request),
      );
      return listening.url;
    },

    /** Stops listening. All state stays, so `listen` on the same port brings the server back. */
    async close(): Promise<void> {
      await listening?.close();
      listening = undefined;
    },
  };
}

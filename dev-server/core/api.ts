import { Hono, type Context } from 'hono';
import { isRecord, parseJson } from '@/foundation/json';
import { Refusal } from './refuse';
import type { Route } from './route';
import { perHousehold, perWorld } from './state';
import type { Grant } from './tokens';
import type { World } from './world';

type Answers = Map<string, Promise<Response>>;

/** What was answered under each "Idempotency-Key", by household and, before a sign-in, for everybody. */
const answersOf = perHousehold((): Answers => new Map());
const openAnswersOf = perWorld((): Answers => new Map());

/** Undefined for an upload, or for no body at all. */
export function jsonBodyOf(text: string): Record<string, unknown> | undefined {
  const value = parseJson(text);
  return isRecord(value) ? value : undefined;
}

export const tokenOf = ({ headers }: Request) => headers.get('authorization')?.replace(/^Bearer /, '') ?? '';

function noteVisit({ household, device }: Grant, { headers }: Request, now: number): void {
  household.lastActive = now;
  if (!device) return;
  device.lastSeen = now;
  device.version = headers.get('x-orvo-app') ?? device.version;
}

/** Answers requests by the routes given; whatever they don't know is a 501. */
export function createApi(world: World, routes: Route[]): (request: Request) => Promise<Response> {
  async function answer(route: Route, { req }: Context): Promise<Response> {
    const bytes = new Uint8Array(await req.arrayBuffer());
    const grant = world.tokens.use(tokenOf(req.raw));
    if (grant) noteVisit(grant, req.raw, world.clock.now());

    const work = () => doWork(route, req, bytes, grant);
    const key = req.header('idempotency-key');
    if (!key) return work();
    const answers = grant ? answersOf(grant.household) : openAnswersOf(world);
    const earlier = answers.get(key);
    if (earlier) return (await earlier).clone();

    // Noted before it has ended, so that a repeated request can't slip in. What was refused may be asked again.
    const answering = work();
    answers.set(key, answering);
    answering.catch(() => answers.delete(key));
    return (await answering).clone();
  }

  async function doWork(route: Route, req: Context['req'], bytes: Uint8Array<ArrayBuffer>, grant?: Grant) {
    const now = world.clock.now();
    const json = jsonBodyOf(new TextDecoder().decode(bytes)) ?? {};
    const body = <Body>() => json as Partial<Body>;
    const call = { world, request: req.raw, params: req.param(), query: req.query(), now, body, bytes };
    const result: unknown = await route.handle(call, grant);
    return result instanceof Response ? result : Response.json(result ?? { ok: true });
  }

  const app = new Hono();
  // So that "/v1/people/pin-rules" wins over "/v1/people/:id", whichever module has it.
  const paramCount = ({ path }: Route) => path.split(':').length;
  for (const route of [...routes].sort((a, b) => paramCount(a) - paramCount(b))) {
    app.on(route.method, route.path, (context) => answer(route, context));
  }
  app.notFound(({ req }) =>
    Response.json({ error: `The stand-in has no ${req.method} ${req.path}.` }, { status: 501 }),
  );
  app.onError((error) => {
    if (error instanceof Refusal) return Response.json(error.body, { status: error.status });
    console.error(error);
    return Response.json({ error: `The stand-in crashed: ${error.message}` }, { status: 500 });
  });
  return async (request) => app.fetch(request);
}

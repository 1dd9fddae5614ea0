import { signal } from '@/foundation/signal';
import { sleep } from '@/foundation/sleep';
import { jsonBodyOf } from './api';

export interface LoggedRequest {
  method: string;
  /** With its query. */
  path: string;
  headers: Record<string, string>;
  body: Record<string, unknown> | undefined;
  /** What the server answered, even if that was lost on the way; none until then. */
  status?: number;
}

/** The start of "POST /v1/lists" or of "/v1/lists", or a pattern to find in the former. */
type Match = string | RegExp;

interface Hold {
  /** Settles when the request is being held. */
  arrived: Promise<void>;
  release(): void;
}

type Deliver = () => Promise<Response>;

interface Trouble {
  match: Match;
  times: number;
  act(deliver: Deliver): Promise<Response>;
}

async function withoutNulls(response: Response): Promise<Response> {
  if (!response.headers.get('content-type')?.includes('json')) return response;
  const given = JSON.parse(await response.text(), (_, value) => value ?? undefined);
  return new Response(JSON.stringify(given), response);
}

const connectionLost = () => new TypeError('Network request failed');

function matches(match: Match, { method, path }: LoggedRequest): boolean {
  const line = `${method} ${path}`;
  return typeof match === 'string' ? line.startsWith(match) || path.startsWith(match) : match.test(line);
}

function gate() {
  let open!: () => void;
  const opened = new Promise<void>((resolve) => (open = resolve));
  return { open, opened };
}

/** The way between app and server: it logs every request, and lets a test make trouble. */
export function createNetwork(serve: (request: Request) => Promise<Response>) {
  const requests: LoggedRequest[] = [];
  const troubles = new Set<Trouble>();
  const wentDown = signal();
  let down = false;
  let nullsLeftOut = false;

  /** Gives the function that ends the trouble early. */
  function trouble(match: Match, times: number, act: Trouble['act']): () => void {
    const entry = { match, times, act };
    troubles.add(entry);
    return () => void troubles.delete(entry);
  }

  function holdWith(
    match: Match,
    act: (deliver: Deliver, wait: () => Promise<void>) => Promise<Response>,
  ): Hold {
    const arrival = gate();
    const leave = gate();
    const end = trouble(match, 1, (deliver) =>
      act(deliver, () => {
        arrival.open();
        return leave.opened;
      }),
    );
    const release = () => {
      end();
      leave.open();
    };
    return { arrived: arrival.opened, release };
  }

  async function carry(request: Request): Promise<Response> {
    const { pathname, search } = new URL(request.url);
    const logged: LoggedRequest = {
      method: request.method,
      path: pathname + search,
      headers: Object.fromEntries(request.headers),
      body: request.body ? jsonBodyOf(await request.clone().text()) : undefined,
    };
    requests.push(logged);
    const noted = (response: Response) => {
      logged.status = response.status;
      return response;
    };
    const deliver = () =>
      serve(request)
        .then(nullsLeftOut ? withoutNulls : undefined)
        .then(noted);
    const waiting = [...troubles].find(({ match }) => matches(match, logged));
    if (!waiting) return deliver();
    if (--waiting.times === 0) troubles.delete(waiting);
    return waiting.act(deliver).then(noted);
  }

  /** Rejects as a real `fetch` does: on an abort, and when the connection is lost. */
  function send(request: Request): Promise<Response> {
    return new Promise((resolve, reject) => {
      request.signal.throwIfAborted();
      if (down) throw connectionLost();
      request.signal.addEventListener('abort', () => reject(request.signal.reason));
      const stopWatching = wentDown.on(() => reject(connectionLost()));
      carry(request).then(resolve, reject).finally(stopWatching);
    });
  }

  const controls = {
    /** Every request that reached the server, oldest first. */
    requests,
    requestsTo: (match: Match) => requests.filter((logged) => matches(match, logged)),

    /** Answers with an error without doing the work. `times` may be `Infinity`. */
    fail: (match: Match, { status = 500, error = 'The server had a hiccup.', times = 1 } = {}) =>
      trouble(match, times, async () => Response.json({ error }, { status })),

    /** Answers with JSON, or a response of the test's own making, without doing the work. */
    answerWith: (match: Match, answer: object, { times = 1 } = {}) =>
      trouble(match, times, async () =>
        answer instanceof Response ? answer.clone() : Response.json(answer),
      ),

    delay: (match: Match, ms: number, { times = 1 } = {}) =>
      trouble(match, times, async (deliver) => {
        await sleep(ms);
        return deliver();
      }),

    /** Leaves out of every answer what is null in it: a server may do either. */
    leaveOutNulls: () => void (nullsLeftOut = true),

    /** The connection breaks before the server does the work. */
    loseRequest: (match: Match, { times = 1 } = {}) =>
      trouble(match, times, () => Promise.reject(connectionLost())),

    /** The server does the work, then the connection breaks, or it answers with this status after all. */
    loseAnswer: (match: Match, { times = 1, status = 0 } = {}) =>
      trouble(match, times, async (deliver) => {
        await deliver();
        if (status) return Response.json({}, { status });
        throw connectionLost();
      }),

    /** Keeps the next request from the server until it is released. */
    hold: (match: Match) => holdWith(match, (deliver, wait) => wait().then(deliver)),

    /** The server does the work at once; its answer waits until it is released. */
    holdAnswer: (match: Match) =>
      holdWith(match, async (deliver, wait) => {
        const response = await deliver();
        await wait();
        return response;
      }),

    /** Breaks the open API requests and all that follow. The web build is still served. */
    goDown() {
      down = true;
      wentDown.emit();
    },
    comeUp() {
      down = false;
    },
  };

  return { send, controls };
}

import type { Page } from '@playwright/test';
import type { StandIn } from '../../dev-server/standIn';

interface FastClock {
  /** Lives through the time until then. */
  runTo(moment: number): Promise<void>;
  /** Fires no timer until the next `runTo`. Settles when no request is under way. */
  pause(): Promise<void>;
  timers: () => number;
  /** Requests that the app gave up on. */
  timedOut: string[];
}

declare global {
  var fastClock: FastClock;
  var tellServerTheTime: (moment: number) => Promise<void>;
  var askServer: (
    moment: number,
    address: string,
    init: RequestInit,
  ) => Promise<ResponseInit & { body: string }>;
}

/**
 * Runs in the page. Time goes by as usual, and `runTo` also leaps from each timer to the next. Unlike the
 * journeys' clock it never leaps while a request is under way, so the app's time-outs stay as they are.
 */
function install(start: number) {
  const LONG_POLL = /[?&]wait=1$/;
  const LONG_POLL_MS = 25_000;
  const real = { Date, fetch, setInterval, uptime: performance.now.bind(performance) };
  const timers = new Map<number, { due: number; every?: number; run: () => void }>();
  const underWay = new Set<Promise<unknown>>();
  const timedOut: string[] = [];
  let leapt = 0;
  let lastId = 0;
  let paused = false;

  const uptime = () => real.uptime() + leapt;
  const origin = start - uptime();
  const now = () => Math.floor(origin + uptime());

  function add(run: () => void, ms: number, repeats: boolean): number {
    timers.set(++lastId, { run, due: uptime() + ms, every: repeats ? ms : undefined });
    return lastId;
  }

  function fireDue() {
    const moment = uptime();
    const due = [...timers].filter(([, timer]) => timer.due <= moment).sort(([, a], [, b]) => a.due - b.due);
    for (const [id, timer] of due) {
      if (!timers.has(id)) continue;
      if (timer.every === undefined) timers.delete(id);
      else timer.due += timer.every;
      timer.run();
    }
  }

  function awaited<Result>(work: Promise<Result>): Promise<Result> {
    underWay.add(work);
    return work.finally(() => underWay.delete(work));
  }

  /** A day's 25,000 reads go straight to the stand-in: over HTTP they would take most of the run. */
  async function carry(address: string, init: RequestInit): Promise<Response> {
    const headers = Object.fromEntries(new Headers(init.headers));
    if (init.body || headers.accept !== 'application/json') {
      await tellServerTheTime(now());
      return real.fetch.call(globalThis, address, init);
    }
    const { body, ...answer } = await askServer(now(), address, { method: init.method, headers });
    return new Response(body || null, answer);
  }

  /** The long poll waits here, in this clock's time, and is then answered at once. */
  async function send(address: string, init: RequestInit = {}): Promise<Response> {
    if (LONG_POLL.test(address)) await new Promise<void>((resolve) => add(resolve, LONG_POLL_MS, false));
    try {
      return await awaited(carry(address.replace(LONG_POLL, ''), init));
    } finally {
      if (init.signal?.aborted) timedOut.push(address);
    }
  }

  const { port1, port2 } = new MessageChannel();
  const nextTask = () =>
    new Promise((resolve) => {
      port1.onmessage = resolve;
      port2.postMessage(null);
    });

  async function settle() {
    do await Promise.allSettled(underWay).then(nextTask);
    while (underWay.size > 0);
  }

  function pause() {
    paused = true;
    return settle();
  }

  async function runTo(moment: number) {
    paused = false;
    await settle();
    while (now() < moment) {
      const next = Math.min(moment - origin, ...[...timers.values()].map(({ due }) => due));
      leapt += Math.max(0, next - uptime());
      fireDue();
      await settle();
    }
    await tellServerTheTime(now());
  }

  for (const body of ['text', 'blob'] as const) {
    const read: () => Promise<unknown> = Response.prototype[body];
    Object.assign(Response.prototype, {
      [body](this: Response) {
        return awaited(read.call(this));
      },
    });
  }
  performance.now = uptime;
  Object.assign(globalThis, {
    Date: new Proxy(real.Date, {
      construct: (date, args) => Reflect.construct(date, args.length > 0 ? args : [now()]),
      get: (date, key) => (key === 'now' ? now : Reflect.get(date, key)),
    }),
    setTimeout: (run: () => void, ms = 0) => add(run, ms, false),
    setInterval: (run: () => void, ms = 0) => add(run, ms, true),
    clearTimeout: (id: number) => timers.delete(id),
    clearInterval: (id: number) => timers.delete(id),
    fetch: (address: string | URL, init?: RequestInit) => send(String(address), init),
  });
  globalThis.fastClock = { runTo, pause, timers: () => timers.size, timedOut };
  real.setInterval.call(globalThis, () => paused || fireDue(), 10);
}

/** Gives the page a clock that can live through hours in seconds, and keeps the server's in step with it. */
export async function installFastClock(page: Page, server: StandIn): Promise<void> {
  await page.exposeFunction('tellServerTheTime', (moment: number) => server.clock.set(moment));
  await page.exposeFunction('askServer', async (moment: number, address: string, init: RequestInit) => {
    server.clock.set(moment);
    const answer = await server.fetch(address, init);
    return { status: answer.status, headers: [...answer.headers], body: await answer.text() };
  });
  await page.addInitScript(install, server.clock.now());
}

export const runTo = (page: Page, moment: number) => page.evaluate((end) => fastClock.runTo(end), moment);

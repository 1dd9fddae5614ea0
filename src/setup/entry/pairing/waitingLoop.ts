import { NoAnswer } from '@/foundation/server/answers';
import { ApiError } from '@/foundation/server/errors';
import { loadWaiting, saveWaiting, type PairingWait } from '@/foundation/session/pairingWait';
import type { PairTicket } from './records';
import { LIFE_MS, pollMs, RENEW_MS, RETIRE_MS } from './timing';

/** What the QR view shows. */
export interface Waiting {
  request: PairingWait | null;
  polledAt: number;
  offline: boolean;
  error: string;
}

export const NOT_YET_WAITING: Waiting = { request: null, polledAt: 0, offline: false, error: '' };

export interface PairingServer {
  request(name: string): Promise<PairTicket>;
  renew(request: PairTicket): Promise<unknown>;
  /** True once a grown-up has approved and the tokens are kept. */
  collect(request: PairingWait): Promise<boolean>;
}

interface LoopOptions {
  server: PairingServer;
  now(): number;
  frame: boolean;
  name(): string;
  onChange(change: Partial<Waiting>): void;
  done(): void;
}

const OFFLINE_AFTER_FAILURES = 2;

const isRefusal = (error: unknown): error is ApiError => error instanceof ApiError && error.status !== 0;

/** Keeps one pairing request open, for days if need be, until it is approved. Gives the function that stops it. */
export function waitForApproval({ server, now, frame, name, onChange, done }: LoopOptions): () => void {
  let running = true;
  let current: PairingWait | null = null;
  // A phone may have scanned a code just before it was replaced, so these are still collected.
  let earlier: PairingWait[] = [];
  // When the whole wait began. It is kept across requests, even when a replacement fails at first.
  let since: number | undefined;
  let renewedAt = 0;
  let failures = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function report(change: Partial<Waiting>) {
    if (running) onChange(change);
  }

  function show(request: PairingWait) {
    if (!running) return;
    current = request;
    since = request.since;
    report({ request });
    void saveWaiting(request);
  }

  async function fresh() {
    const asked = name();
    const { id, secret, word } = await server.request(asked);
    // A Wi-Fi sign-in page answers 200 too.
    if (!id || !secret || !word) throw new NoAnswer();
    // Read the time after the answer, which may just have corrected a wrong clock.
    renewedAt = now();
    show({ id, secret, word, name: asked, until: renewedAt + LIFE_MS, since: since ?? renewedAt, frame });
    report({ error: '' });
  }

  async function renew(request: PairingWait) {
    try {
      await server.renew(request);
      renewedAt = now();
      show({ ...request, until: renewedAt + LIFE_MS });
    } catch (error) {
      if (!isRefusal(error)) throw error;
      const gone = error.status === 404;
      if (!gone && request.until - now() >= RETIRE_MS) return;
      if (!gone) earlier.push(request);
      current = null;
      await fresh();
    }
  }

  async function keepRequestOpen() {
    try {
      if (!current) await fresh();
      else if (now() - renewedAt > RENEW_MS) await renew(current);
      failures = 0;
    } catch (error) {
      failures++;
      if (isRefusal(error) && !current) report({ error: error.message });
    }
    report({ offline: failures >= OFFLINE_AFTER_FAILURES });
  }

  async function collect(): Promise<boolean> {
    earlier = earlier.filter(({ until }) => until > now());
    for (const request of current ? [current, ...earlier] : earlier) {
      // A failure doesn't matter: the next poll collects again.
      if (running && (await server.collect(request).catch(() => false))) return true;
    }
    return false;
  }

  async function tick() {
    if (!running) return;
    const polledAt = now();
    report({ polledAt });
    await keepRequestOpen();
    if (await collect()) {
      running = false;
      done();
    } else if (running) {
      timer = setTimeout(() => void tick(), pollMs(now() - (current?.since ?? polledAt), failures));
    }
  }

  void loadWaiting().then((stored) => {
    if (stored) show({ ...stored, frame: stored.frame || frame });
    return tick();
  });

  return () => {
    running = false;
    clearTimeout(timer);
  };
}

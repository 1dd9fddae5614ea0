import type { Proof, SignupCheck } from './records';
import { solve } from './solve';

const RENEW_BEFORE_MS = 60_000;
/** A solution with less life than this might run out on its way to the server. */
const LEAST_LIFE_MS = 15_000;

interface Solution extends Proof {
  expiresAt: number;
}

export type CheckKeeper = ReturnType<typeof keepCheckSolved>;

/**
 * Solves the sign-up's challenge while the form is being filled in, and a new one before that runs out.
 * `now` must be the trusted time: the expiry is on the server's clock.
 */
export function keepCheckSolved(fetchCheck: () => Promise<SignupCheck>, now: () => number) {
  let closed = false;
  let generation = 0;
  let renewal: ReturnType<typeof setTimeout> | undefined;
  let job: Promise<Solution | null>;

  async function work(stopped: () => boolean): Promise<Solution | null> {
    const check = await fetchCheck();
    const expiresAt = Date.parse(check.expires);
    const nonce = await solve(check, stopped);
    if (nonce === null) return null;
    // Without a readable expiry, the renewal would fall due at once, over and over.
    if (!stopped() && !Number.isNaN(expiresAt)) {
      renewal = setTimeout(start, Math.max(0, expiresAt - now() - RENEW_BEFORE_MS));
    }
    return { challenge: check.challenge, nonce, expiresAt };
  }

  function start(): void {
    if (closed) return;
    const mine = ++generation;
    clearTimeout(renewal);
    // After a failure the form goes without a proof, and the server's answer says what is wrong.
    job = work(() => closed || generation !== mine).catch(() => null);
  }

  start();

  return {
    async ready(): Promise<Proof | undefined> {
      let solution = await job;
      if (!solution || solution.expiresAt - now() < LEAST_LIFE_MS) {
        start();
        solution = await job;
      }
      return solution ? { challenge: solution.challenge, nonce: solution.nonce } : undefined;
    },
    /** A challenge counts once, so the next try needs a new one. */
    used: start,
    close() {
      closed = true;
      clearTimeout(renewal);
    },
  };
}

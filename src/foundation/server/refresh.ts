import type { OneTabAtATime } from '@/native/tabLock.types';
import { isBusy, isOk, isRefusal, isTokenAnswer, NoAnswer } from './answers';
import type { Raw } from './sender';
import type { StillSo, Tokens } from './tokens';

export const SIGNED_OUT = 'Please sign in.';

const TURN_PATH = /^\/v1\/auth\/(kid|kid\/confirm|grownup-turn|screen-unlock)(\?.*)?$/;
const RACED = 409;
const ATTEMPTS = 2;
/** Every call waits for the renewal, so one that never ends would stop the app. */
const RENEWAL_MS = 15_000;
const TAB_LOCK = 'orvo-refresh';

export const isAuthPath = (path: string) => path.startsWith('/v1/auth/');

/** Whether a 401 is about the token, rather than about a wrong password or PIN. */
export function refreshOn401(path: string, error?: string): boolean {
  return !isAuthPath(path) || (TURN_PATH.test(path) && error === SIGNED_OUT);
}

/** Makes `refresh`, which renews the device token that was `refused` and tells whether there is a new one. */
export function createRefresh(raw: Raw, tokens: Tokens, oneTabAtATime: OneTabAtATime) {
  let running: { isOurs: StillSo; renewal: Promise<boolean> } | undefined;

  async function renew(): Promise<boolean> {
    const sameSignIn = tokens.sameSignIn();
    for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
      const refreshToken = await tokens.storedRefreshToken();
      if (!refreshToken) {
        // Another tab has ended the sign-in that this one still uses.
        if (tokens.device() && sameSignIn()) tokens.loseSignIn();
        return false;
      }

      const request = { method: 'POST', json: { refreshToken }, timeoutMs: RENEWAL_MS };
      const answer = await raw('/v1/auth/refresh', request, null);
      if (!sameSignIn()) return false;
      if (answer.status === RACED && (await tokens.storedRefreshToken()) !== refreshToken) continue;
      if (isBusy(answer.status)) throw new NoAnswer();
      if (isRefusal(answer.status)) await tokens.forgetRefused();
      if (!isOk(answer)) return false;
      if (!isTokenAnswer(answer.body)) throw new NoAnswer();
      await tokens.saveTokens(answer.body);
      return true;
    }
    return false;
  }

  return async function refresh(refused: string | null): Promise<boolean> {
    // The renewal of an earlier sign-in says nothing about this one.
    if (running?.isOurs()) return running.renewal;
    // A slow 401 may arrive after the refresh that another one caused.
    if (tokens.device() && tokens.device() !== refused) return true;
    // Tabs share a single-use refresh token, so without the lock the slower tab would seem signed out.
    const renewal = oneTabAtATime(TAB_LOCK, renew);
    const mine = (running = { isOurs: tokens.sameSignIn(), renewal });
    return renewal.finally(() => {
      if (running === mine) running = undefined;
    });
  };
}

import { randomBytes } from 'node:crypto';

/** What a grown-up would copy from their Home Assistant profile. It opens only the pretend house. */
export const HOUSE_KEY = 'pretend-house.long-lived-key.for-trying-only';
export const HOUSE_LOGIN = { name: 'home', password: 'home' };

const ACCESS_LIFE_S = 1800;
/** As a careful family sets it. */
const LOGIN_LIMIT = 5;

const secret = () => randomBytes(16).toString('hex');

export type Keys = ReturnType<typeof createKeys>;

/** Sign-in codes that work once, access keys that run out, and refresh keys that can be revoked. */
export function createKeys(now: () => number) {
  /** Both map to the client id they were made for. */
  const codes = new Map<string, string>();
  const refreshKeys = new Map<string, string>();
  const accessKeys = new Map<string, { refresh: string; expires: number }>();
  let refusals = 0;

  function counted<Answer>(answer: Answer): Answer {
    if (!answer) refusals += 1;
    return answer;
  }

  function grant(refresh: string) {
    const access = secret();
    accessKeys.set(access, { refresh, expires: now() + ACCESS_LIFE_S * 1000 });
    return { access_token: access, token_type: 'Bearer', expires_in: ACCESS_LIFE_S };
  }

  function newRefreshKey(clientId: string): string {
    const refresh = secret();
    refreshKeys.set(refresh, clientId);
    return refresh;
  }

  return {
    grant,
    newRefreshKey,
    opens(key: string): boolean {
      const held = accessKeys.get(key);
      return counted(key === HOUSE_KEY || (!!held && held.expires > now() && refreshKeys.has(held.refresh)));
    },
    newCode(clientId: string): string {
      const code = secret();
      codes.set(code, clientId);
      return code;
    },
    redeem(code: string, clientId: string) {
      if (codes.get(code) !== clientId) return counted(null);
      codes.delete(code);
      const refresh = newRefreshKey(clientId);
      return { ...grant(refresh), refresh_token: refresh };
    },
    refresh: (refresh: string, clientId: string) =>
      counted(refreshKeys.get(refresh) === clientId ? grant(refresh) : null),
    revoke: (refresh: string) => void refreshKeys.delete(refresh),

    /** How many sign-ins are still good. */
    signIns: () => refreshKeys.size,
    /** Ends every access key early, without its holder knowing. */
    expireAll: () => accessKeys.clear(),
    revokeAll: () => refreshKeys.clear(),
    /** How many wrong keys the house was shown. */
    refusals: () => refusals,
    /** After too many of them the house talks to nobody, until somebody there calls `letIn`. */
    shutsOut: () => refusals >= LOGIN_LIMIT,
    letIn: () => void (refusals = 0),
  };
}

import { HOUR, MINUTE, type Clock } from './clock';
import type { Device, Household, Member } from './household';
import { hashOf, newSecret } from './ids';
import { refuse } from './refuse';

export const SIGNED_OUT = 'Please sign in.';
export const TOKEN_LIFE = { device: HOUR, turn: 30 * MINUTE, support: 2 * HOUR };

export type TokenKind = keyof typeof TOKEN_LIFE;

export interface TokenPair {
  accessToken: string;
  refreshToken: string;
}

/** Who a sign-in is for: a person, a kitchen screen, or a kid on a paired device. */
export interface Holder {
  household: Household;
  person?: Member;
  device?: Device;
}

/** One signed-in copy of the app, from sign-in to logout. */
interface Login extends Holder {
  pair?: TokenPair;
  pairUsed: boolean;
  previousRefresh?: string;
  /** The hashes of its refresh tokens from the server's last run, kept until it first refreshes. */
  earlier?: string[];
}

/** A sign-in that is safe to write to disk: it holds only the tokens' hashes. */
interface KeptLogin extends Holder {
  hashes: string[];
}

/** What an access token stands for. */
export interface Grant extends Holder {
  token: string;
  kind: TokenKind;
  until: number;
  /** False in a kid's turn that began with a tap on the name. */
  proven: boolean;
  login: Login;
}

export class Tokens {
  private readonly logins = new Set<Login>();
  private readonly grants = new Map<string, Grant>();

  /** Called when a sign-in begins, is renewed or ends. */
  onChange = () => {};

  constructor(private readonly clock: Clock) {}

  signIn(holder: Holder): TokenPair {
    const login: Login = { ...holder, pairUsed: false };
    this.logins.add(login);
    return this.rotate(login);
  }

  /**
   * Each refresh token is replaced when used. Until the new pair is used, its answer may have been lost, so the old
   * token gets the same pair again. After that, the old token is refused.
   */
  refresh(token: string): TokenPair {
    for (const login of this.logins) {
      if (login.pair?.refreshToken === token) return this.rotate(login);
      if (login.earlier?.includes(hashOf(token))) {
        login.earlier = undefined;
        return this.rotate(login, token);
      }
      if (login.pair && login.previousRefresh === token) {
        if (login.pairUsed) refuse(409, 'That sign-in was just refreshed.');
        return { ...login.pair, accessToken: this.grantDevice(login) };
      }
    }
    refuse(401, SIGNED_OUT);
  }

  kept(): KeptLogin[] {
    return [...this.logins].map(({ household, person, device, earlier, pair, pairUsed, previousRefresh }) => {
      const good = [pair?.refreshToken, pairUsed ? undefined : previousRefresh];
      const hashes = earlier ?? good.filter((token) => token !== undefined).map(hashOf);
      return { household, person, device, hashes };
    });
  }

  /** Takes over a sign-in from the server's last run. */
  restore({ hashes, ...holder }: KeptLogin): void {
    this.logins.add({ ...holder, pairUsed: false, earlier: hashes });
  }

  /** A token for a turn or a support session on the device that holds `on`. */
  grantOn(on: Grant, kind: TokenKind, holder: Holder, proven = true): string {
    return this.grant(on.login, kind, holder, proven);
  }

  /** The grant of a token that is still good. */
  use(token: string): Grant | undefined {
    const grant = this.grants.get(token);
    if (!grant || !this.isLive(grant)) return undefined;
    if (grant.kind === 'device' && token === grant.login.pair?.accessToken) grant.login.pairUsed = true;
    return grant;
  }

  /** The grant of any token, good or not, without counting that as a use. */
  peek(token: string): Grant | undefined {
    return this.grants.get(token);
  }

  live(): Grant[] {
    return [...this.grants.values()].filter((grant) => this.isLive(grant));
  }

  /** A person's token ends alone; a device token takes its whole sign-in with it. */
  end(grant: Grant): void {
    this.grants.delete(grant.token);
    if (grant.kind === 'device') this.logins.delete(grant.login);
    this.onChange();
  }

  /** Ends every sign-in, turn and support session of the holders that match. */
  endAll(matches: (holder: Holder) => boolean): void {
    for (const login of this.logins) if (matches(login)) this.logins.delete(login);
    for (const grant of this.grants.values()) if (matches(grant)) this.grants.delete(grant.token);
    this.onChange();
  }

  /** Lets access tokens run out now. Refresh tokens stay good. */
  expire(kind: TokenKind): void {
    for (const grant of this.grants.values()) if (grant.kind === kind) grant.until = -Infinity;
  }

  private isLive(grant: Grant): boolean {
    return this.logins.has(grant.login) && this.clock.now() < grant.until;
  }

  private rotate(login: Login, used = login.pair?.refreshToken): TokenPair {
    login.previousRefresh = used;
    login.pair = { accessToken: this.grantDevice(login), refreshToken: newSecret() };
    login.pairUsed = false;
    this.onChange();
    return login.pair;
  }

  private grantDevice(login: Login): string {
    const accessToken = this.grant(login, 'device', login, true);
    if (login.pair) login.pair = { ...login.pair, accessToken };
    return accessToken;
  }

  private grant(
    login: Login,
    kind: TokenKind,
    { household, person, device }: Holder,
    proven: boolean,
  ): string {
    const token = `${kind}.${newSecret()}`;
    const until = this.clock.now() + TOKEN_LIFE[kind];
    this.grants.set(token, { token, kind, until, proven, login, household, person, device });
    return token;
  }
}

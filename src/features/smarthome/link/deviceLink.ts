import { isRecord, parseJson, parseTexts } from '@/foundation/json';
import { signal } from '@/foundation/signal';
import type { SecureStore } from '@/native/secureStore.types';
import { workQueue } from '@/native/workQueue';
import { revokeTokens, type HaTokens } from '../client/oauth';
import type { HaAccess } from '../client/rest';
import { TokenKeeper } from '../client/tokenKeeper';

/** This device's link. `token` is empty for one made by sign-in. */
export interface HaConfig extends HaAccess {
  oauth?: HaTokens | null;
  /** What this device leaves out: entity ids, and "area:" with an area id for a whole room. */
  hide: string[];
}

export const LINK_KEYS = {
  url: 'orvo.ha.url',
  token: 'orvo.ha.token',
  oauth: 'orvo.ha.oauth',
  hide: 'orvo.ha.hide',
  household: 'orvo.ha.household',
  pending: 'orvo.ha.pending',
};

/** The one owner of the link, which never leaves the device's secure storage. */
export function createDeviceLink(store: SecureStore) {
  /** Undefined until the first load, save or forget. */
  let cached: HaConfig | null | undefined;
  let owner: string | null = null;
  const changed = signal();

  // One change of the store at a time, so that a late token refresh cannot land in the middle of a save.
  const inOrder = workQueue();

  function withKeeper({ url, token, oauth, hide }: HaConfig): HaConfig {
    if (!oauth) return { url, token, oauth: null, hide };
    const save = (tokens: HaTokens) =>
      inOrder(async () => {
        if (cached?.auth !== auth) return;
        // In place, so that views which hold the link see the new tokens without a redraw.
        cached.oauth = tokens;
        // The refresh key stays good, so a failed write only costs one more refresh after a restart.
        await store.set(LINK_KEYS.oauth, JSON.stringify(tokens)).catch(() => {});
      });
    const auth: TokenKeeper = new TokenKeeper(url, oauth, { save });
    return { url, token: '', oauth, hide, auth };
  }

  async function readOnce(): Promise<void> {
    if (cached !== undefined) return;
    const names = [LINK_KEYS.url, LINK_KEYS.token, LINK_KEYS.hide, LINK_KEYS.household, LINK_KEYS.oauth];
    // Storage that cannot be read holds no link.
    const [url, token, hide, household, tokens] = await Promise.all(
      names.map((name) => store.get(name)),
    ).catch(() => []);
    const oauth = parseTokens(tokens);
    owner = household ?? null;
    cached =
      url && (token || oauth) ? withKeeper({ url, token: token ?? '', oauth, hide: parseTexts(hide) }) : null;
  }

  async function write({ url, token, oauth, hide }: HaConfig, householdId: string): Promise<void> {
    await store.set(LINK_KEYS.url, url);
    if (oauth) await store.set(LINK_KEYS.oauth, JSON.stringify(oauth));
    else await store.set(LINK_KEYS.token, token);
    await store.remove(oauth ? LINK_KEYS.token : LINK_KEYS.oauth);
    await store.set(LINK_KEYS.hide, JSON.stringify(hide));
    await store.set(LINK_KEYS.household, householdId);
  }

  /** Undefined while not known yet. A link made for another household counts as none. */
  function peek(householdId?: string): HaConfig | null | undefined {
    return householdId && owner && owner !== householdId ? null : cached;
  }

  return {
    peek,
    onChange: changed.on,

    async load(householdId?: string): Promise<HaConfig | null> {
      if (cached === undefined) {
        await inOrder(readOnce);
        changed.emit();
      }
      return peek(householdId) ?? null;
    },

    save: (link: HaConfig, householdId: string) =>
      inOrder(async () => {
        const previous = cached;
        // An unchanged connection keeps its token keeper, so that nothing running on it is interrupted.
        const same = previous && sameConnection(previous, link);
        const next = same ? { ...previous, hide: link.hide } : withKeeper(link);
        await write(next, householdId);
        cached = next;
        owner = householdId;
        changed.emit();
        if (previous?.oauth && previous.oauth.refresh !== link.oauth?.refresh) {
          void revokeTokens(previous.url, previous.oauth.refresh);
        }
      }),

    /** Never fails. The keys go first: the device may be switched off before Home Assistant answers. */
    async forget(): Promise<void> {
      const link = await inOrder(async () => {
        await readOnce();
        const dropped = cached;
        cached = null;
        changed.emit();
        await Promise.allSettled(Object.values(LINK_KEYS).map((name) => store.remove(name)));
        return dropped;
      });
      if (link?.oauth) await revokeTokens(link.url, link.oauth.refresh);
    },
  };
}

function sameConnection(a: HaConfig, b: HaConfig): boolean {
  return a.url === b.url && a.token === b.token && a.oauth?.refresh === b.oauth?.refresh;
}

function parseTokens(text: string | null | undefined): HaTokens | null {
  const json = parseJson(text);
  if (!isRecord(json)) return null;
  const { access, refresh, expires, clientId } = json;
  const whole =
    typeof access === 'string' &&
    typeof refresh === 'string' &&
    typeof expires === 'number' &&
    typeof clientId === 'string';
  return whole ? { access, refresh, expires, clientId } : null;
}

import type { DayRule } from '@/foundation/offline/dayRule';
import { createRequestRouter, outboxTransport } from '@/foundation/offline/requestRouter';
import type { OfflineRule } from '@/foundation/offline/rule';
import { createOfflineStore, type OfflinePorts } from '@/foundation/offline/store';
import type { SecureStore } from '@/native/secureStore.types';
import { createCalls } from './calls';
import { createTokens } from './tokens';
import { createTransport, type TransportPorts } from './transport';

interface ClientPorts extends TransportPorts, OfflinePorts {
  secureStore: SecureStore;
}

export type Client = ReturnType<typeof createClient>;

/** One run of a device's server client, from the tokens up. It touches no port until it is used. */
export function createClient(ports: ClientPorts) {
  const tokens = createTokens(ports.secureStore);
  const transport = createTransport(ports, tokens);
  const offline = createOfflineStore(ports);
  const router = createRequestRouter(tokens, transport, offline);
  const calls = createCalls(ports.network, { tokens, transport, router });
  tokens.onIdentityLost(() => offline.setIdentity(null));
  tokens.onSignedIn(offline.signInChanged);
  tokens.onSignInLost(offline.signInChanged);

  return {
    tokens,
    transport,
    offline,
    router,
    calls,
    /** Opens the store and lets it send what waits. Returns the function that stops it. */
    connect: (rules: readonly OfflineRule[], dayRules: readonly DayRule[]) =>
      offline.connect(outboxTransport(transport), rules, dayRules),
  };
}

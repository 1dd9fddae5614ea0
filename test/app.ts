import { onTestFinished } from 'vitest';
import { client } from '@/foundation/server/appClient';
import { sessionActions } from '@/foundation/session/session';
import { DAY_RULES, RULES } from '@/shell/root/offlineRules';
import { MOM } from '../dev-server/demo';
import { createStandIn, type Somebody, type StandIn } from '../dev-server/standIn';
import { network } from './devices/node/network';

/**
 * Signs the app's own `api`, offline store and session in to a stand-in, for the tests of engines
 * that import them. The app is signed out again when the test ends.
 */
export async function signedInApp(who: Somebody = MOM, server: StandIn = createStandIn()): Promise<StandIn> {
  const unplugged = network.fetch;
  network.fetch = server.fetch;
  const disconnect = client.connect(RULES, DAY_RULES);
  onTestFinished(async () => {
    disconnect();
    network.fetch = unplugged;
    await sessionActions.signOut();
    client.offline.markOnline();
  });

  await client.tokens.beginSignIn(server.tokensFor(who));
  await sessionActions.reload();
  return server;
}

import { AdbError, closedByDevice } from './errors';
import type { Inbox } from './inbox';
import { keyBytes } from './keyFormat';
import {
  A_AUTH,
  A_CNXN,
  AUTH_RSAPUBLICKEY,
  AUTH_SIGNATURE,
  AUTH_TOKEN,
  MAX_PAYLOAD,
  TOKEN_LENGTH,
  VERSION,
  type AdbMessage,
} from './message';
import type { StreamOwner } from './stream';

export interface Signer {
  publicKey(): Promise<string>;
  sign(token: Uint8Array): Promise<Uint8Array>;
}

export interface ConnectOptions {
  signer?: Signer;
  /** The limit of each wait. */
  timeoutMs?: number;
  /** The limit while the device asks its user to allow this phone. */
  allowWaitMs?: number;
  onAllowNeeded?: () => void;
}

/**
 * Greets the device and gives its own greeting. A device that wants a key sends a token: the first gets a
 * signature, the second (it does not know us) the public key, and a third means no.
 */
export async function handshake(
  client: Pick<StreamOwner, 'send'>,
  hello: Inbox<AdbMessage>,
  { signer, timeoutMs = 8000, allowWaitMs = 60_000, onAllowNeeded }: ConnectOptions,
): Promise<AdbMessage> {
  let offered: 'nothing' | 'signature' | 'key' = 'nothing';
  await client.send(A_CNXN, VERSION, MAX_PAYLOAD, keyBytes('host::'));
  for (;;) {
    const message = await hello.take(offered === 'key' ? allowWaitMs : timeoutMs, 'Connecting');
    if (!message) throw closedByDevice();
    if (message.cmd === A_CNXN) return message;
    if (message.arg0 !== AUTH_TOKEN) continue;
    if (!signer || offered === 'key') throw new AdbError('auth', 'The device wants a key it doesn’t know');

    if (offered === 'nothing') {
      await client.send(A_AUTH, AUTH_SIGNATURE, 0, await signer.sign(message.data.subarray(0, TOKEN_LENGTH)));
      offered = 'signature';
    } else {
      await client.send(A_AUTH, AUTH_RSAPUBLICKEY, 0, keyBytes(await signer.publicKey()));
      offered = 'key';
      onAllowNeeded?.();
    }
  }
}

import { fromBase64, toBase64 } from '@/native/base64';
import { secureStore } from '@/native/secureStore';
import type { AdbKeyRecord } from '@/native/tcpSocket.types';
import type { Signer } from './adb/handshake';
import { adbPublicKey, toSign } from './adb/keyFormat';
import { socketModule } from './socketModule';

const KEY_NAME = 'orvo.adbkey';
const KEY_COMMENT = 'orvo@phone';

/** Signs with the phone's own key, which is made at its first use and never kept in memory. */
export const phoneSigner: Signer = {
  async publicKey() {
    const { modulus, exponent } = await phoneKey();
    return adbPublicKey(BigInt(`0x${modulus}`), exponent, KEY_COMMENT);
  },
  async sign(token) {
    const { privateKey } = await phoneKey();
    return fromBase64(await socketModule().rsaSign(privateKey, toBase64(toSign(token))));
  },
};

async function phoneKey(): Promise<AdbKeyRecord> {
  const stored = await storedKey();
  if (stored) return stored;
  const key = await socketModule().rsaNewKey();
  await secureStore.set(KEY_NAME, JSON.stringify(key));
  return key;
}

async function storedKey(): Promise<AdbKeyRecord | null> {
  try {
    return JSON.parse((await secureStore.get(KEY_NAME)) ?? 'null') as AdbKeyRecord | null;
  } catch {
    // A key that can't be read is replaced; the frame will just ask for permission again.
    return null;
  }
}

import { createPublicKey, publicDecrypt } from 'node:crypto';
import { parseAdbPublicKey, toSign } from '@/setup/frame/adb/keyFormat';

/** Whether `signature` was made over `token` with the key of this ADB public key text. */
export function signedBy(publicKey: string, token: Uint8Array, signature: Uint8Array): boolean {
  const { n, e } = parseAdbPublicKey(publicKey);
  const key = createPublicKey({ format: 'jwk', key: { kty: 'RSA', n: base64url(n), e: base64url(e) } });
  try {
    return publicDecrypt(key, signature).equals(toSign(token));
  } catch {
    // Another key's signature does not even unpad.
    return false;
  }
}

function base64url(value: bigint | number): string {
  const hex = value.toString(16);
  return Buffer.from(hex.length % 2 ? `0${hex}` : hex, 'hex').toString('base64url');
}

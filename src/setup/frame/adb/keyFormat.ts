import { range } from '@/foundation/range';
import { fromBase64, toBase64 } from '@/native/base64';
import { concat, readU32le, u32le, utf8 } from './bytes';

export const KEY_BITS = 2048;

/** What PKCS #1 puts before a SHA-1 digest. ADB signs its token as if it were one. */
export const SHA1_PREFIX = Uint8Array.from([
  0x30, 0x21, 0x30, 0x09, 0x06, 0x05, 0x2b, 0x0e, 0x03, 0x02, 0x1a, 0x05, 0x00, 0x04, 0x14,
]);

// A key is: its length in words, n0inv, the modulus n, rr, the exponent. Android needs n0inv
// (−1/n mod 2³²) and rr (2⁴⁰⁹⁶ mod n) for Montgomery multiplication.
const KEY_WORDS = KEY_BITS / 32;
const N0INV_AT = 4;
const MODULUS_AT = 8;
const EXPONENT_AT = MODULUS_AT + 2 * 4 * KEY_WORDS;
const KEY_LENGTH = EXPONENT_AT + 4;

const lowWord = (value: bigint) => BigInt.asUintN(32, value);

export function adbPublicKey(n: bigint, e: number, comment: string): string {
  if (n >> BigInt(KEY_BITS - 1) !== 1n) throw new Error('An ADB key is RSA-2048');
  const n0inv = Number(lowWord(-inverseOfWord(lowWord(n))));
  const key = concat(u32le(KEY_WORDS), u32le(n0inv), words(n), words(squaredRadix(n)), u32le(e));
  return `${toBase64(key)} ${comment.replace(/[^\w@.-]/gu, '_')}`;
}

export function parseAdbPublicKey(text: string): { n: bigint; e: number } {
  const key = fromBase64(text.trim().split(/\s/)[0] ?? '');
  if (key.length !== KEY_LENGTH || readU32le(key, 0) !== KEY_WORDS) throw new Error('Not an ADB key');
  let n = 0n;
  for (let word = KEY_WORDS - 1; word >= 0; word--) {
    n = (n << 32n) | BigInt(readU32le(key, MODULUS_AT + 4 * word));
  }
  if (lowWord(BigInt(readU32le(key, N0INV_AT)) * lowWord(n) + 1n) !== 0n) throw new Error('Bad ADB key');
  return { n, e: readU32le(key, EXPONENT_AT) };
}

export function toSign(token: Uint8Array): Uint8Array {
  return concat(SHA1_PREFIX, token);
}

/** A text as ADB sends it: UTF-8, ended by a zero byte. */
export function keyBytes(text: string): Uint8Array {
  return utf8(`${text}\0`);
}

/** Newton's method for an odd word: each round doubles the bits that are right. */
function inverseOfWord(word: bigint): bigint {
  let inverse = 1n;
  for (let round = 0; round < 6; round++) inverse = lowWord(inverse * (2n - word * inverse));
  return inverse;
}

/** 2⁴⁰⁹⁶ mod n. The exponent is a power of two, so squaring alone gets there. */
function squaredRadix(n: bigint): bigint {
  let power = 2n;
  for (let exponent = 1; exponent < 2 * KEY_BITS; exponent *= 2) power = (power * power) % n;
  return power;
}

function words(value: bigint): Uint8Array {
  return concat(...range(KEY_WORDS).map((i) => u32le(Number(lowWord(value >> BigInt(32 * i))))));
}

const BLOCK = 64;
const ROUNDS = 64;

function firstPrimes(count: number): number[] {
  const primes: number[] = [];
  for (let n = 2; primes.length < count; n++) if (primes.every((prime) => n % prime !== 0)) primes.push(n);
  return primes;
}

/** FIPS 180-4 takes its constants from the first 32 fraction bits of the roots of the first primes. */
const rootFractions = (count: number, root: (n: number) => number) =>
  Int32Array.from(firstPrimes(count), (prime) => (root(prime) % 1) * 2 ** 32);

const INITIAL = rootFractions(8, Math.sqrt);
const K = rootFractions(ROUNDS, Math.cbrt);

// Shared by every call, because the sign-up's proof of work hashes in a tight loop and must not allocate. For speed
// too, the indexes below are asserted instead of checked; they are all in range.
const w = new Int32Array(ROUNDS);

const rotate = (bits: number, by: number) => (bits >>> by) | (bits << (32 - by));

/** Unlike `TextEncoder`, this keeps a lone surrogate as its own three bytes. */
export function utf8(text: string): number[] {
  const bytes: number[] = [];
  for (const character of text) {
    const code = character.codePointAt(0) ?? 0;
    const tail = (shift: number) => 0x80 | ((code >> shift) & 0x3f);
    if (code < 0x80) bytes.push(code);
    else if (code < 0x800) bytes.push(0xc0 | (code >> 6), tail(0));
    else if (code < 0x10000) bytes.push(0xe0 | (code >> 12), tail(6), tail(0));
    else bytes.push(0xf0 | (code >> 18), tail(12), tail(6), tail(0));
  }
  return bytes;
}

/** Pushes several bytes at a time: for a short message, single pushes are a good part of the whole cost. */
function pad(bytes: number[]) {
  const low = bytes.length << 3;
  const high = bytes.length >>> 29;
  bytes.push(0x80);
  while (bytes.length % 4 !== 0) bytes.push(0);
  if (bytes.length % 8 !== 0) bytes.push(0, 0, 0, 0);
  while (bytes.length % BLOCK !== BLOCK - 8) bytes.push(0, 0, 0, 0, 0, 0, 0, 0);
  bytes.push(0, 0, 0, high, low >>> 24, (low >>> 16) & 0xff, (low >>> 8) & 0xff, low & 0xff);
}

/** The digest as eight unsigned words. Pads `bytes` in place: pass a copy to use them again. */
export function sha256Words(bytes: number[]): number[] {
  pad(bytes);
  // prettier-ignore
  let h0 = INITIAL[0]!, h1 = INITIAL[1]!, h2 = INITIAL[2]!, h3 = INITIAL[3]!,
      h4 = INITIAL[4]!, h5 = INITIAL[5]!, h6 = INITIAL[6]!, h7 = INITIAL[7]!;
  for (let start = 0; start < bytes.length; start += BLOCK) {
    for (let i = 0, at = start; i < 16; i++, at += 4) {
      w[i] = (bytes[at]! << 24) | (bytes[at + 1]! << 16) | (bytes[at + 2]! << 8) | bytes[at + 3]!;
    }
    // prettier-ignore
    let a = h0, b = h1, c = h2, d = h3, e = h4, f = h5, g = h6, h = h7;
    // The standard's rotations are nested, which needs fewer registers: by 14, 5 and 6 in turn is 25, 11 and 6.
    for (let i = 0; i < ROUNDS; i++) {
      if (i >= 16) {
        const early = w[i - 15]!;
        const late = w[i - 2]!;
        const s0 = rotate(early ^ rotate(early, 11), 7) ^ (early >>> 3);
        const s1 = rotate(late ^ rotate(late, 2), 17) ^ (late >>> 10);
        w[i] = w[i - 16]! + w[i - 7]! + s0 + s1;
      }
      // Choice and majority are written in place: giving them names first costs a tenth of the speed.
      const t1 = (h + K[i]! + w[i]! + (g ^ (e & (f ^ g))) + rotate(e ^ rotate(e ^ rotate(e, 14), 5), 6)) | 0;
      const t2 = (rotate(a ^ rotate(a ^ rotate(a, 9), 11), 2) + ((a & b) | (c & (a | b)))) | 0;
      h = g;
      g = f;
      f = e;
      e = (d + t1) | 0;
      d = c;
      c = b;
      b = a;
      a = (t1 + t2) | 0;
    }
    h0 = (h0 + a) | 0;
    h1 = (h1 + b) | 0;
    h2 = (h2 + c) | 0;
    h3 = (h3 + d) | 0;
    h4 = (h4 + e) | 0;
    h5 = (h5 + f) | 0;
    h6 = (h6 + g) | 0;
    h7 = (h7 + h) | 0;
  }
  return [h0 >>> 0, h1 >>> 0, h2 >>> 0, h3 >>> 0, h4 >>> 0, h5 >>> 0, h6 >>> 0, h7 >>> 0];
}

export function sha256Hex(text: string): string {
  return sha256Words(utf8(text))
    .map((part) => part.toString(16).padStart(8, '0'))
    .join('');
}

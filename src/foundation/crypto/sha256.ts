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

// Shared by every call: the sign-up's proof of work hashes in a tight loop and must not feed the collector.
// For the same reason the indexes below, which are all in range, are asserted instead of checked.
const state = new Int32Array(8);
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

function pad(bytes: number[]) {
  const length = bytes.length;
  const padded = Math.ceil((length + 9) / BLOCK) * BLOCK;
  // Grown once: pushing would move the list several times.
  bytes.length = padded;
  bytes[length] = 0x80;
  for (let at = length + 1; at < padded; at++) bytes[at] = 0;
  for (let at = padded - 1, bits = length * 8; bits > 0; at--, bits = Math.floor(bits / 256))
    bytes[at] = bits & 0xff;
}

function schedule(bytes: number[], start: number) {
  for (let i = 0, at = start; i < 16; i++, at += 4) {
    w[i] = (bytes[at]! << 24) | (bytes[at + 1]! << 16) | (bytes[at + 2]! << 8) | bytes[at + 3]!;
  }
  for (let i = 16; i < ROUNDS; i++) {
    const early = w[i - 15]!;
    const late = w[i - 2]!;
    const s0 = rotate(early, 7) ^ rotate(early, 18) ^ (early >>> 3);
    const s1 = rotate(late, 17) ^ rotate(late, 19) ^ (late >>> 10);
    w[i] = w[i - 16]! + s0 + w[i - 7]! + s1;
  }
}

function compress() {
  // prettier-ignore
  let a = state[0]!, b = state[1]!, c = state[2]!, d = state[3]!,
      e = state[4]!, f = state[5]!, g = state[6]!, h = state[7]!;
  for (let i = 0; i < ROUNDS; i++) {
    const choice = (e & f) ^ (~e & g);
    const majority = (a & b) ^ (a & c) ^ (b & c);
    const t1 = (h + (rotate(e, 6) ^ rotate(e, 11) ^ rotate(e, 25)) + choice + K[i]! + w[i]!) | 0;
    const t2 = ((rotate(a, 2) ^ rotate(a, 13) ^ rotate(a, 22)) + majority) | 0;
    h = g;
    g = f;
    f = e;
    e = (d + t1) | 0;
    d = c;
    c = b;
    b = a;
    a = (t1 + t2) | 0;
  }
  state[0]! += a;
  state[1]! += b;
  state[2]! += c;
  state[3]! += d;
  state[4]! += e;
  state[5]! += f;
  state[6]! += g;
  state[7]! += h;
}

const word = (i: number) => state[i]! >>> 0;

/** The digest as eight unsigned words. Pads `bytes` in place: pass a copy to use them again. */
export function sha256Words(bytes: number[]): number[] {
  pad(bytes);
  state.set(INITIAL);
  for (let start = 0; start < bytes.length; start += BLOCK) {
    schedule(bytes, start);
    compress();
  }
  return [word(0), word(1), word(2), word(3), word(4), word(5), word(6), word(7)];
}

export function sha256Hex(text: string): string {
  return sha256Words(utf8(text))
    .map((part) => part.toString(16).padStart(8, '0'))
    .join('');
}

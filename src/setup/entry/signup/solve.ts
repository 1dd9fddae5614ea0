import { clamp } from '@/foundation/clamp';
import { sha256Words, utf8 } from '@/foundation/crypto/sha256';
import { sleep } from '@/foundation/sleep';
import type { SignupCheck } from './records';

const SLICE_MS = 30;
const BATCH = { first: 200, least: 50, most: 20_000 };

export function zeroBits(words: number[]): number {
  const first = words.findIndex((word) => word !== 0);
  return first < 0 ? 32 * words.length : 32 * first + Math.clz32(words[first] ?? 0);
}

const meets = (prefix: number[], nonce: string, bits: number) =>
  zeroBits(sha256Words(prefix.concat(utf8(nonce)))) >= bits;

export function solves(challenge: string, nonce: string, bits: number): boolean {
  return meets(utf8(`${challenge}:`), nonce, bits);
}

export function solveRange(challenge: string, bits: number, first: number, count: number): string | null {
  const prefix = utf8(`${challenge}:`);
  for (let counter = first; counter < first + count; counter++) {
    const nonce = counter.toString(36);
    if (meets(prefix, nonce, bits)) return nonce;
  }
  return null;
}

/** Searches in slices sized to the device's speed, so that typing stays smooth meanwhile. */
export async function solve(
  { challenge, bits }: SignupCheck,
  stopped: () => boolean,
  sliceMs = SLICE_MS,
): Promise<string | null> {
  let counter = 0;
  let batch = BATCH.first;
  while (!stopped()) {
    const began = performance.now();
    const nonce = solveRange(challenge, bits, counter, batch);
    if (nonce !== null) return nonce;
    counter += batch;
    const elapsed = performance.now() - began;
    const fitting = elapsed ? Math.round((batch * sliceMs) / elapsed) : 2 * batch;
    batch = clamp(fitting, BATCH.least, BATCH.most);
    await sleep(0);
  }
  return null;
}

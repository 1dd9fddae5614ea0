import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { solve, solveRange, solves, zeroBits } from './solve';

const check = (bits: number) => ({ challenge: 'crème 🥞', bits, expires: '' });

test.each([
  [[0x80000000, 0], 0],
  [[1, 0], 31],
  [[0, 0x00ffffff], 40],
  [Array.from({ length: 8 }, () => 0), 256],
])('%j begins with %i zero bits', (words, bits) => expect(zeroBits(words)).toBe(bits));

test('the search gives the first nonce whose real SHA-256 has enough zeros', async () => {
  const { challenge } = check(12);
  const digest = (counter: number) => createHash('sha256').update(`${challenge}:${counter.toString(36)}`);
  let first = 0;
  while (!digest(first).digest('hex').startsWith('000')) first++;

  expect(await solve(check(12), () => false)).toBe(first.toString(36));
  expect(solves(challenge, first.toString(36), 12)).toBe(true);
  expect(solveRange(challenge, 12, 0, first)).toBeNull();
  expect(await solve(check(0), () => false)).toBe('0');
});

test('a hopeless search lets timers run, and can be stopped', async () => {
  let stopped = false;
  setTimeout(() => (stopped = true), 50);
  expect(await solve(check(200), () => stopped)).toBeNull();
});

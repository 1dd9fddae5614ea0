import { expect, test } from 'vitest';
import { adbPublicKey, parseAdbPublicKey } from './keyFormat';

const n = (1n << 2047n) + 3n ** 1200n;

test('a key is 700 characters and a cleaned comment, and reads back', () => {
  const text = adbPublicKey(n, 65537, 'me@my phone\n');
  expect(text.slice(700)).toBe(' me@my_phone_');
  expect(parseAdbPublicKey(`  ${text}\n`)).toEqual({ n, e: 65537 });
});

test('only a modulus of exactly 2048 bits is taken', () => {
  for (const wrong of [n >> 1n, n << 1n])
    expect(() => adbPublicKey(wrong, 3, '')).toThrow('An ADB key is RSA-2048');
});

test.each([
  [0, 'Not an ADB key'],
  [4, 'Bad ADB key'],
  [8, 'Bad ADB key'],
])('a change at byte %i gives "%s"', (at, message) => {
  const key = Buffer.from(adbPublicKey(n, 3, '').slice(0, 700), 'base64');
  key.writeUInt8(key.readUInt8(at) ^ 2, at);
  expect(() => parseAdbPublicKey(key.toString('base64'))).toThrow(message);
});

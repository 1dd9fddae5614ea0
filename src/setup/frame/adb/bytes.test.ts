import fc from 'fast-check';
import { expect, test } from 'vitest';
import { fromBase64, toBase64 } from '@/native/base64';
import { fromUtf8, readU32le, u32le } from './bytes';

test('base64 agrees with Node’s, also across the pieces of a long text', () => {
  const lengths = fc.oneof(fc.nat(8), fc.integer({ min: 6140, max: 6148 }), fc.constant(20_000));
  fc.assert(
    fc.property(
      lengths.chain((length) => fc.uint8Array({ minLength: length, maxLength: length })),
      (bytes) => {
        const text = Buffer.from(bytes).toString('base64');
        expect(toBase64(bytes)).toBe(text);
        expect(Buffer.from(fromBase64(text)).equals(bytes)).toBe(true);
      },
    ),
    { numRuns: 40 },
  );
});

test('decoding skips white space and padding, and refuses anything else', () => {
  expect([...fromBase64(' AQ\r\nI=\n')]).toEqual([1, 2]);
  expect([...fromBase64('AQ=')]).toEqual([1]);
  for (const text of ['AQ-D', 'AQ_D', 'AQé']) expect(() => fromBase64(text)).toThrow('Not base64');
});

test('UTF-8 written by Node reads back', () => {
  fc.assert(fc.property(fc.string({ unit: 'binary' }), (text) => fromUtf8(Buffer.from(text)) === text));
});

test.each([
  ['ff', '?'],
  ['8041', '?A'],
  ['e282', '??'],
  ['c341', '?A'],
  ['f4908080', '????'],
])('the broken UTF-8 %s reads as %s', (hex, text) => {
  expect(fromUtf8(Buffer.from(hex, 'hex'))).toBe(text.replaceAll('?', '\uFFFD'));
});

test('words are little-endian, unsigned and taken modulo 2³²', () => {
  expect([...u32le(2 ** 32 + 0x01020304)]).toEqual([4, 3, 2, 1]);
  expect(readU32le(Uint8Array.of(9, 9, ...u32le(-2)).subarray(1), 1)).toBe(0xfffffffe);
});

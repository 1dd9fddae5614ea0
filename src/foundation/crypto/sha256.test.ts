import { createHash } from 'node:crypto';
import fc from 'fast-check';
import { expect, test } from 'vitest';
import { sha256Hex, sha256Words, utf8 } from './sha256';

test('any text has the digest that Node gives it', () => {
  fc.assert(
    fc.property(fc.string({ unit: 'binary', maxLength: 300, size: 'max' }), (text) => {
      expect(sha256Hex(text)).toBe(createHash('sha256').update(text).digest('hex'));
    }),
  );
});

test.each([
  [0, 64],
  [55, 64],
  [56, 128],
  [64, 128],
  [70_000, 70_016],
])('%i bytes are padded in place to %i', (length, padded) => {
  const bytes = Array.from({ length }, (_, i) => (i * 151) % 256);
  const digest = createHash('sha256').update(Uint8Array.from(bytes)).digest();
  expect(sha256Words(bytes)).toEqual(Array.from({ length: 8 }, (_, i) => digest.readUInt32BE(i * 4)));
  expect(bytes).toHaveLength(padded);
});

test('half an emoji is written as it is, not replaced', () => {
  expect(utf8('\ud83c')).toEqual([0xed, 0xa0, 0xbc]);
});

import { expect, test } from 'vitest';
import { keySizes, sayKey } from './layout';
import { createKeyReader } from './typedKeys';

test.each([
  ['G', 'G. Left pointer finger.'],
  ['6', '6. Right pointer finger.'],
  [';', 'semicolon. Right pinky.'],
  ['.', 'dot. Right ring finger.'],
  [' ', 'space. Thumb.'],
  ["'", "'."],
])('the key "%s" is said as "%s"', (key, said) => {
  expect(sayKey(key)).toBe(said);
});

test.each([
  [700, 4, undefined, 56],
  [928, 4, undefined, 68],
  [760, 4, 250, 45],
  [360, 3, 300, 29],
  [200, 3, 300, 26],
])('in %i of width, %i rows under %s of height have keys of %i', (width, rows, height, size) => {
  expect(keySizes(width, rows, height).size).toBe(size);
});

const FULL = 'f'.repeat(31);

test.each([
  ['capitals count, other signs do not', ['A', 'A:', 'A:b', 'A:b😀'], 'ab'],
  ['several keys in one change', ['fff'], 'fff'],
  ['a deletion or a replacement is no key', ['ab', 'a', 'x', 'xc'], 'abc'],
  ['of a changed text only the end counts', ['a', 'xyz'], 'az'],
  ['keys after the emptying', [FULL, 'fj', 'fjk'], `${FULL}fjk`],
  ['an emptying that came too late', [FULL, `${FULL}j`, 'k'], `${FULL}jk`],
  ['an emptying that is reported', [FULL, '', 'k'], `${FULL}k`],
  ['a deletion in a field that was not emptied', [FULL, FULL.slice(1)], FULL],
])('the hidden field: %s', (_, texts, keys) => {
  const read = createKeyReader();
  expect(texts.flatMap((text) => read(text).keys).join('')).toBe(keys);
});

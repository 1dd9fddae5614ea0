import fc from 'fast-check';
import { expect, test } from 'vitest';
import { cutText, typedWithin } from './cutText';

const SIGNS = ['a', ' ', '\n', 'e\u0301', '🐢', '❤️', '👍🏽', '👨‍👩‍👦', '🇺🇸', '1️⃣', '🏴󠁧󠁢󠁳󠁣󠁴󠁿'];

test('a text is cut after the last whole sign that fits', () => {
  const texts = fc.array(fc.constantFrom(...SIGNS)).map((signs) => signs.join(''));
  fc.assert(
    fc.property(texts, fc.nat(30), (text, most) => {
      const ends = [...new Intl.Segmenter().segment(text)].map(
        ({ index, segment }) => index + segment.length,
      );
      expect(cutText(text, most)).toBe(text.slice(0, ends.findLast((end) => end <= most) ?? 0));
    }),
  );
});

test.each([
  ['abc🐢', 'abc', 'abc'],
  ['aXYcd', 'acd', 'aXcd'],
  ['aXbcd', 'abcd', 'abcd'],
  ['🐰🐰🐰', 'abcd', '🐰🐰'],
])('typing %s over %s in a field of four leaves %s', (typed, before, left) => {
  expect(typedWithin(typed, before, 4)).toBe(left);
});

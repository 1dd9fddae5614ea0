import fc from 'fast-check';
import { expect, test } from 'vitest';
import { pieces, sentences, speakable, speechParts } from './speechText';

const x = (length: number) => 'x'.repeat(length);
const lengths = (texts: string[]) => texts.map((text) => text.length);

test('emoji and stray white space are not said', () => {
  expect(speakable(' 🎉 We ❤️  our\n\t👨\u200D👩\u200D👧 family 2 ')).toBe('We our family 2');
  expect(speakable('👏🏽 Press 1️⃣, then # or * 🇮🇹')).toBe('Press 1, then # or *');
});

test.each([
  ['300 units stay whole', `${x(150)}. ${x(148)}`, [300]],
  ['after a sentence', `${x(150)}. ${x(100)} ${x(48)}`, [151, 149]],
  ['at the last space when the sentence ends early', `${x(90)}. ${x(160)} ${x(48)}`, [252, 48]],
  ['hard without a space', x(350), [300, 50]],
])('pieces: %s', (_, text, expected) => {
  expect(lengths(pieces(text))).toEqual(expected);
});

test.each([
  ['140 units stay whole', `${x(69)}. ${x(69)}`, [140]],
  ['141 are split', `${x(69)}! ${x(70)}`, [70, 70]],
  ['a short first sentence joins the next', `${x(9)}. ${x(130)}`, [141]],
  ['a short last sentence joins the one before', `${x(130)}? ${x(19)}`, [151]],
  ['a closing quote stays with its sentence', `${x(70)}…” ${x(70)}.) ${x(30)}`, [72, 72, 30]],
])('sentences: %s', (_, piece, expected) => {
  expect(lengths(sentences(piece))).toEqual(expected);
});

test('the parts hold every word, in order, and none is empty or too long', () => {
  const text = fc.array(fc.constantFrom('soup', 'is ready.', 'Really?', '🍲', '\n', x(120)), {
    size: 'large',
  });
  fc.assert(
    fc.property(text, (words) => {
      const parts = speechParts(words.join(' '));
      expect(parts.join(' ')).toBe(speakable(words.join(' ')));
      expect(parts.filter((part) => !part || part.length > 300)).toEqual([]);
    }),
  );
});

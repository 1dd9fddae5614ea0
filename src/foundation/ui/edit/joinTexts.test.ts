import fc from 'fast-check';
import { expect, test } from 'vitest';
import { joinTexts } from './joinTexts';

/** A text with a line for each word, and "_" for a blank one. */
const lines = (words: string) => words.replaceAll(' ', '\n').replaceAll('_', '');

test.each([
  ['a line reworded, another added', 'tea jam', 'tea-2 jam', 'tea jam nuts', 'tea-2 jam nuts'],
  [
    'a heading reworded, a line added right below it',
    'Buy: tea',
    'Buy-today: tea',
    'Buy: jam tea',
    'Buy-today: jam tea',
  ],
  ['neighbours reworded', 'tea jam', 'tea-2 jam', 'tea jam-2', 'tea-2 jam-2'],
  ['one line reworded by both', 'tea jam', 'tea-2 jam', 'tea-3 jam', 'tea-3 tea-2 jam'],
  ['a line taken out, its neighbour reworded', 'tea jam nuts', 'jam nuts', 'tea jam-2 nuts', 'jam-2 nuts'],
  ['a line taken out that the other reworded', 'tea jam', 'jam', 'tea-2 jam', 'tea-2 jam'],
  ['everything replaced, a line added', 'tea jam', 'Done!', 'tea jam nuts', 'Done! nuts'],
  ['lines added at the end', 'tea', 'tea jam', 'tea nuts', 'tea nuts jam'],
  ['the same line added', 'tea', 'tea jam milk', 'tea nuts jam', 'tea nuts jam milk'],
  [
    'a line moved down, another added',
    'tea jam nuts',
    'jam nuts tea',
    'tea jam eggs nuts',
    'jam eggs nuts tea',
  ],
  [
    'a line moved by one, reworded by the other',
    'tea jam nuts',
    'jam nuts tea',
    'tea-2 jam nuts',
    'tea-2 jam nuts tea',
  ],
  ['a line moved alike by both', 'tea jam nuts', 'jam nuts tea', 'jam nuts tea', 'jam nuts tea'],
  ['a first text by both', '', 'tea', 'jam', 'jam tea'],
  ['paragraphs', 'A _ B _ C', 'new _ A _ B _ C', 'A _ B 2 _ C', 'new _ A _ B 2 _ C'],
  ['paragraphs in one place', 'A _ Z', 'A _ B _ Z', 'A _ C _ Z', 'A _ C _ B _ Z'],
])('%s', (_, start, mine, theirs, joined) => {
  expect(joinTexts(lines(start), lines(mine), lines(theirs))).toBe(lines(joined));
});

test('whatever two people reword, take out and add, each line is in its place', () => {
  const does = fc.constantFrom('nothing', 'reword', 'take out', 'add below');
  const reworded = (line: string, who: string) => `${line} ${who}`;
  const added = (line: string, who: string) => `${line.charCodeAt(0)}${who}`;
  fc.assert(
    fc.property(fc.array(fc.record({ me: does, you: does }), { minLength: 1, maxLength: 12 }), (changes) => {
      const rows = changes.map((change, i) => ({ line: String.fromCodePoint(0x41 + i).repeat(4), change }));
      const textOf = (who: 'me' | 'you') =>
        rows.flatMap(({ line, change }) => {
          if (change[who] === 'take out') return [];
          if (change[who] === 'reword') return [reworded(line, who)];
          return change[who] === 'add below' ? [line, added(line, who)] : [line];
        });
      const joined = rows.flatMap(({ line, change }) => {
        const whoDid = (what: string) => (['you', 'me'] as const).filter((who) => change[who] === what);
        const stays = whoDid('reword').length + whoDid('take out').length === 0;
        return [
          ...(stays ? [line] : whoDid('reword').map((who) => reworded(line, who))),
          ...whoDid('add below').map((who) => added(line, who)),
        ];
      });
      const start = rows.map(({ line }) => line);
      const texts = [start, textOf('me'), textOf('you')].map((all) => all.join('\n'));
      expect(joinTexts(texts[0] ?? '', texts[1] ?? '', texts[2] ?? '')).toBe(joined.join('\n'));
    }),
  );
});

test('nothing that either wrote is lost, and the text of one who changed nothing adds nothing', () => {
  const texts = fc
    .array(fc.constantFrom('', ' ', 'a', 'ab', 'abc', 'b', '- a', '- b'))
    .map((all) => all.join('\n'));
  fc.assert(
    fc.property(texts, texts, texts, (start, mine, theirs) => {
      const joined = joinTexts(start, mine, theirs).split('\n');
      const written = [mine, theirs]
        .flatMap((text) => text.split('\n'))
        .filter((line) => line && !start.split('\n').includes(line));
      expect(joined).toEqual(expect.arrayContaining(written));
      expect(joinTexts(start, mine, start)).toBe(mine);
      expect(joinTexts(start, start, theirs)).toBe(theirs);
      expect(joinTexts(start, mine, mine)).toBe(mine);
    }),
  );
});

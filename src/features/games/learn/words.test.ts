import { expect, test } from 'vitest';
import { labelSize } from './question/labelSize';
import { beingRead } from './question/readLines';
import { fmtTime, raceLine } from './race/times';
import type { QuestionPart, RoundSummaryRow } from './records';
import { rushWarning } from './round/rushing';
import { summaryWords } from './round/summary';
import { sayTime, spokenMath } from './spokenMath';

const PEOPLE = [
  { id: 'a', name: 'Ann' },
  { id: 'b', name: 'Bo' },
];
const row = (person_id: string, right: number, more?: Partial<RoundSummaryRow>) => ({
  person_id,
  right,
  asked: 10,
  earned: 0,
  ...more,
});

test.each([
  ['5¢ + 1¢ = ?', '5 cents plus 1 cent equals ?'],
  ['21¢ − 3 - 1', '21 cents minus 3 minus 1'],
  ['47 > 39', '47 is greater than 39'],
  ['1 < 2 < 3', '1 is less than 2 < 3'],
  ['3+4 × 2', '3+4 × 2'],
])('"%s" is said as "%s"', (written, said) => expect(spokenMath(written)).toBe(said));

test.each([
  [1400, '1.4 s', '1 second'],
  [59_499, '59.5 s', '59 seconds'],
  [59_950, '1:00.0', '1 minute'],
  [125_500, '2:05.5', '2 minutes 6 seconds'],
])('%i ms is written "%s" and said "%s"', (ms, written, said) => {
  expect([fmtTime(ms), sayTime(ms)]).toEqual([written, said]);
});

test.each([
  [
    30_000,
    true,
    '🏆 Ann: 20.0 s (+10 s for 2 wrong). New best! Old best 30.0 s.',
    'New best time, Ann! 20 seconds.',
  ],
  [
    null,
    true,
    '⏱️ Ann: 20.0 s (+10 s for 2 wrong). That’s your first best time!',
    'Ann, your time is 20 seconds. That’s your best time to beat!',
  ],
  [undefined, false, '⏱️ Ann: 20.0 s (+10 s for 2 wrong).', 'Ann: 20 seconds.'],
  [
    9000,
    false,
    '⏱️ Ann: 20.0 s (+10 s for 2 wrong). Best: 9.0 s.',
    'Ann, your time is 20 seconds. Your best is 9 seconds. Try again to beat it!',
  ],
])('a race with the best %s, beaten: %s', (best, newBest, text, say) => {
  expect(raceLine('Ann', row('a', 8, { ms: 20_000, best, newBest }))).toEqual({ text, say });
});

test.each([
  [[row('a', 10)], '🏆 Perfect!  Ann 10/10'],
  [[row('a', 7)], '🎉 Great job!  Ann 7/10'],
  [[row('gone', 6)], '👍 Keep practising!  ? 6/10'],
  [[row('a', 8), row('b', 8)], '🤝 A tie!  Ann 8/10  ·  Bo 8/10'],
  [[row('a', 3), row('b', 8)], '🏆 Bo wins!  Bo 8/10  ·  Ann 3/10'],
  [[row('a', 9, { ms: 30_000 }), row('b', 8, { ms: 20_000 })], '🏆 Bo is fastest!'],
  [[row('a', 9, { ms: 30_000, newBest: true })], '🏆 New best time!'],
  [[row('a', 9, { ms: 30_000 })], '🏁 Done!'],
])('the summary %#', (rows, text) => expect(summaryWords(rows, PEOPLE, true).text).toBe(text));

test.each([
  [undefined, '🐢 Whoa, Bo! Slow down and read the question first.', true],
  [
    { strikes: 2, max: 3 },
    '🐢 Whoa, Bo! Slow down and read the question first. Rushing can lose Stars.',
    true,
  ],
  [
    { strikes: 3, max: 3, lost: 1 },
    '⚠️ Too much rushing, Bo. You lost 1 Star, and no more Stars today.',
    true,
  ],
  [{ strikes: 3, max: 3 }, '⚠️ Too much rushing, Bo. No more Stars today.', true],
  [{ strikes: 4, max: 3 }, '⚠️ No Stars today: too much rushing.', false],
])('rushing with the strike %j', (strike, shown, isSaid) => {
  const { sign, text, spoken } = rushWarning('Bo', strike, (count) => (count === 1 ? 'Star' : 'Stars'));
  expect([`${sign} ${text}`, spoken]).toEqual([shown, isSaid]);
});

test('silent parts and pictures take no line of the reading', () => {
  const parts: QuestionPart[] = [
    { k: 'story', text: 'Once', say: '' },
    { k: 'emoji', text: '🐱' },
    { k: 'text', text: 'Who?' },
  ];
  const choices = [{ label: '🐶' }, { label: '🐱', say: 'cat' }, { label: 'Fox' }];
  const lit = (line: number) => beingRead({ parts, choices, read: ['Who?', 'Is it', 'cat', 'Fox'] }, line);
  expect([-1, 0, 1, 2, 3].map(lit)).toEqual([
    {},
    { part: parts[2] },
    {},
    { choice: choices[1] },
    { choice: choices[2] },
  ]);
});

test.each([
  ['🐶', 1280, 56],
  ['Hibernation', 1280, 30],
  ['Hibernation', 390, 24],
  ['Help tidy up and say thanks', 1280, 20],
])('the choice "%s" in a window %i wide has the size %i', (label, width, size) => {
  expect(labelSize(label, width)).toBe(size);
});

import { expect, test } from 'vitest';
import { seeded } from '@/foundation/random';
import { RUDE } from '../kit/rudeWords';
import { drill, greeting, keysUpTo, LESSONS, letterPool, nextLesson } from './lessons';
import { stars, wpmOf } from './scoring';
import { raceClosing, verdictOf } from './verdict';
import { barHeight, weekBars, weekSentence } from './weeks';
import { familyWords, nextLetter, RACE_LINES, raceLine, SHORT_WORDS, typeable } from './words';

test.each([
  [0.5, `${'jjj '.repeat(7)}ff`],
  [0, `${'ff '.repeat(9)}jj`],
  [0.99, `${'jjjj '.repeat(5)}ff`],
])('a source that always gives %d still ends the first drill, with both keys', (always, line) => {
  expect(drill(0, 24, () => always)).toBe(line);
});

test('a drill holds only keys that were taught, and each new one at least twice', () => {
  const random = seeded(1);
  for (const [index, { keys }] of LESSONS.entries()) {
    const line = drill(index, 24, random);
    expect(line).toMatch(new RegExp(`^[${keysUpTo(index)} ]{24,}$`));
    for (const key of keys) expect(line.split(key).length - 1).toBeGreaterThanOrEqual(2);
  }
  const drills = Array.from({ length: 2000 }, () => drill(10, 24, random).toUpperCase());
  expect(drills.filter((line) => RUDE.some((word) => line.includes(word)))).toEqual([]);
});

test('the next lesson is the first gap, and the falling letters grow with it', () => {
  const next = nextLesson(['l1', 'l2', 'l3', 'l7']);
  expect(greeting('Ivy', next)).toContain('Next is A and semicolon.');
  expect([letterPool(0), letterPool(5), letterPool(-1).length]).toEqual(['fjdksla;', 'fjdksla;gh', 37]);
  expect(nextLetter('f;j', ['f'], () => 0)).toBe('j');
  expect(nextLetter('fj;', ['f', 'j'], () => 0.99)).toBe('j');
});

test('names become words that can be typed', () => {
  const names = ['  Élan  Vital ', 'Crème-Brûlée', 'J', 'Иван', 'Abcdefghijklm', ''];
  expect(names.flatMap((name) => typeable(name) ?? [])).toEqual(['elan', 'cremebrulee']);
  expect(familyWords(['Zoë', 'Dad']).slice(0, 4)).toEqual(['zoe', 'dad', 'mom', 'home']);
  expect([raceLine('Zoë', () => 0), raceLine('', () => 0)]).toEqual(['zoe can type fast', RACE_LINES[0]]);
});

test('the short words practise every letter but q, and the race lines are all about as long', () => {
  expect([...new Set(SHORT_WORDS.join(''))].sort().join('')).toBe('abcdefghijklmnoprstuvwxyz');
  expect(RACE_LINES.filter((line) => !/^[a-z ]{18,23}$/.test(line))).toEqual([]);
});

test.each([
  [9, 9, 0, 0, 0],
  [11, 14, 0, 0, 0],
  [12, 15, 0, 0, 1],
  [29, 30, 0, 0, 2],
  [97, 100, 0, 0, 3],
  [20, 20, 12.4, 13, 2],
  [20, 20, 13, 13, 3],
])('%i right of %i at %d against a best of %d earns %i stars', (right, keys, wpm, best, count) => {
  expect(stars(right, keys, wpm, best)).toBe(count);
});

test('speed is in tenths of a word a minute', () => {
  expect([wpmOf(24, 30_000), wpmOf(37, 41_000), wpmOf(10, 0)]).toEqual([9.6, 10.8, 0]);
});

const CLEAN = { keys: 20, right: 20, ms: 20_000 };
const against = (best: number) => ({ typing: { wpm: 12, accuracy: 1, best } });

test.each([
  [
    { stats: { ...CLEAN, keys: 9, right: 9 }, res: null },
    /^Keep practising, Ivy! .* Type at least 10 keys right to earn brain\.$/,
  ],
  [
    { stats: { ...CLEAN, keys: 8, right: 6 }, res: null },
    /75 percent of the keys right\. Slow down [^.]*\.$/,
  ],
  [{ stats: CLEAN, res: { tooFast: true } }, /^Amazing.* so no brain this time\.$/],
  [
    { stats: CLEAN, res: { ...against(13), earned: 2 }, extra: 'Bye' },
    /^Great job.* You earned 2 brain! Bye$/,
  ],
])('a result says what was earned, or why not (%#)', (end, speech) => {
  expect(verdictOf(end, 'Ivy', true).speech).toMatch(speech);
});

test.each([
  [against(0), 'Your first race: that’s your record to beat!'],
  [against(11.9), '🏆 New best! You beat your ghost!'],
  [against(12), 'The ghost 👻 won this time. Try again!'],
  [{ ...against(5), tooFast: true }, undefined],
  [{ later: true }, undefined],
  [null, undefined],
])('a race answered with %j closes with "%s"', (res, line) => {
  expect(raceClosing(CLEAN, res, 30)).toBe(line);
});

test('the chart has eight weeks across the new year, on a scale of at least five', () => {
  const row = { person_id: 'ivy', week: '2024-12-30', wpm: 2.5, best: 3, runs: 1, accuracy: 1 };
  const bars = weekBars([row, { ...row, person_id: 'theo', week: '2025-01-06' }], 'ivy', '2025-01-06');
  expect(bars.map(({ label }) => label).join()).toBe('Nov 18,Nov 25,Dec 2,Dec 9,Dec 16,Dec 23,Dec 30,Jan 6');
  expect(bars.slice(-2).map((bar) => barHeight(bar, bars))).toEqual([70, 1]);
  expect(weekSentence(bars)).toBe('No typing yet this week. Let’s practise!');
  expect(weekSentence(bars.slice(0, -1))).toBe('This week you type 3 words a minute. Your fastest was 3.');
});

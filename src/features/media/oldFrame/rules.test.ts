import { expect, test } from 'vitest';
import { MB } from '../photos/library';
import { plan } from './plan';
import { refusal, restAfter } from './sending';
import { takenDay } from './takenDay';

const NOW = Date.parse('2026-05-13T12:00:00Z');

test.each([
  ['2019/07/a.jpg', '2019-07-12T23:59:00Z', '2019-07-12'],
  ['shared/2019/07/a.jpg', '2019-08-12', '2019-07-01'],
  ['2019/07/a.jpg', 'never', '2019-07-01'],
  ['2031/01/a.jpg', '1998-03-04', '1998-03-04'],
  ['1970/01/a.jpg', '1970-01-01T10:00:00Z', null],
  ['x2019/07/a.jpg', '2021-06-05', '2021-06-05'],
  ['2019/13/a.jpg', '1998-03-04', null],
  ['2019/07/more/a.jpg', '2026-05-14', null],
])('%s with the file time %s was taken on %s', (rel, time, day) => {
  expect(takenDay(rel, Date.parse(time), NOW)).toBe(day);
});

test('the plan is oldest first, without what is known, refused, too big or there twice', () => {
  const file = (rel: string, md5: string, day: string, size = 1) => ({
    rel,
    uri: rel,
    md5,
    size,
    mtime: Date.parse(day),
  });
  const files = [
    file('undated.jpg', '', '1990-01-01'),
    file('copy.jpg', 'same', '2020-01-02'),
    file('original.jpg', 'same', '2020-01-01'),
    file('b.jpg', '', '2019-01-01', 2 * MB),
    file('a.MOV', '', '2019-01-01', 5 * MB),
    file('big.jpg', 'big', '2019-01-01', 2 * MB + 1),
    file('big.mp4', 'long', '2019-01-01', 5 * MB + 1),
    file('known.jpg', 'known', '2019-01-01'),
    file('refused.jpg', 'refused', '2019-01-01'),
  ];
  const { todo, ...counts } = plan(
    files,
    new Set(['known', '']),
    new Set(['refused.jpg']),
    { photoMB: 2, videoMB: 5 },
    NOW,
  );
  expect(todo.map(({ rel }) => rel)).toEqual(['a.MOV', 'b.jpg', 'original.jpg', 'undated.jpg']);
  expect(counts).toEqual({ already: 3, tooBig: { photos: 1, videos: 1 } });
});

test.each([
  [0, '', false, 'retry'],
  [429, '', true, 'retry'],
  [500, '', false, 'retry'],
  [401, '', false, 'closed'],
  [409, '', true, 'closed'],
  [413, 'The space is full.', true, 'full'],
  [413, '', true, 'video'],
  [415, 'The space is full.', false, 'bad'],
  [400, '', true, 'bad'],
])('the refusal %i %j (of a video: %s) means %s', (status, message, video, kind) => {
  expect(refusal(status, message, video)).toBe(kind);
});

test('every tenth file is followed by a longer rest', () => {
  expect([0, 9, 10, 11, 20].map(restAfter)).toEqual([800, 800, 4000, 800, 4000]);
});

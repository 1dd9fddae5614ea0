import { expect, test } from 'vitest';
import { warnings } from './warnings';

const SOON = '5 minutes left, Ada.';
const UP = 'Ada’s computer time is up.';

/** Listens as the kitchen screen does: each warning given is remembered. */
function listener() {
  const seen = new Set<string>();
  return (running: boolean, left: number, day = '2026-03-02') => {
    const due = warnings([{ id: 'a', name: 'Ada', running, left }], seen, day);
    for (const { key } of due) seen.add(key);
    return due.map(({ text, ring }) => [text, ring]);
  };
}

test.each([
  [true, 6, []],
  [true, 5, [[SOON, false]]],
  [true, 1, [[SOON, false]]],
  [true, 0, []],
  [false, 3, []],
  [false, 0, [[UP, true]]],
  [false, -2, [[UP, true]]],
])('running %s with %i left', (running, left, said) => {
  expect(listener()(running, left)).toEqual(said);
});

test('a warning comes once, and again after minutes were added or on the next day', () => {
  const hear = listener();
  expect([hear(true, 4), hear(true, 3), hear(false, 0), hear(false, 0)].map((due) => due.length)).toEqual([
    1, 0, 1, 0,
  ]);
  hear(true, 15);
  expect([hear(true, 4), hear(false, 0)].map((due) => due.length)).toEqual([1, 1]);
  expect(hear(false, 0, '2026-03-03')).toEqual([[UP, true]]);
});

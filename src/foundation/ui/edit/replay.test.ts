import { expect, test } from 'vitest';
import { replay } from './replay';

test.each<[string, unknown, unknown, unknown, unknown]>([
  ['a refused entry is not added', ['lamp'], ['lamp', 'fan'], [], ['fan']],
  ['a refused removal is not made', ['fan'], [], ['lamp', 'fan'], ['lamp']],
  ['an entry that is there already is not doubled', [], ['fan'], ['fan'], ['fan']],
  ['a refused field stays as saved', { a: 2, b: 1 }, { a: 2, b: 2 }, { a: 1, b: 1 }, { a: 1, b: 2 }],
  [
    'a list inside a record',
    { on: true, l: [1] },
    { on: true, l: [1, 2] },
    { on: false, l: [] },
    { on: false, l: [2] },
  ],
  ['what was put in between stays there', ['a', 'c'], ['a', 'b', 'c'], ['a', 'c', 'd'], ['a', 'b', 'c', 'd']],
  ['what was added here comes behind what was added there', ['a'], ['a', 'b'], ['a', 'c'], ['a', 'c', 'b']],
  ['a new order takes others along', ['a', 'b'], ['b', 'a'], ['a', 'x', 'b'], ['x', 'b', 'a']],
  [
    'two changes of one entry are both kept, and it keeps its place',
    [{ id: 1, t: 'a', on: true }, { id: 2 }],
    [{ id: 1, t: 'b', on: true }, { id: 2 }],
    [{ id: 1, t: 'a', on: false }, { id: 3 }],
    [{ id: 1, t: 'b', on: false }, { id: 3 }],
  ],
  [
    'a key names an entry, too',
    [{ key: 'iron', ore: 5, name: 'Iron' }],
    [{ key: 'iron', ore: 6, name: 'Iron' }],
    [{ key: 'iron', ore: 5, name: 'Lego' }],
    [{ key: 'iron', ore: 6, name: 'Lego' }],
  ],
  ['a field that was taken out is gone', { a: 1, b: 1 }, { a: 1 }, { a: 2, b: 1, c: 1 }, { a: 2, c: 1 }],
  ['a plain value is the one that was picked', 6, 7, 5, 7],
])('%s', (_, before, after, onto, expected) => {
  expect(replay(before, after, onto)).toEqual(expected);
});

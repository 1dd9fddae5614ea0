import { afterEach, expect, test, vi } from 'vitest';
import { uuid } from '@/native/random';
import { cancelLocal, LOCAL, orphanRefs, resolveLocal } from './localIds';
import type { OutboxItem } from './records';

const ITEM = `local-${uuid()}`;

function write(id: string, path: string, more?: Partial<OutboxItem>): OutboxItem {
  return { id, method: 'POST', path, label: '', at: 0, household: 'h', person: null, ...more };
}

const add = write('add', '/v1/lists/l/items', { local: ITEM });
const tick = write('tick', `/v1/list-items/${ITEM}/tick`);
const step = write('step', '/v1/lists/l/items', { body: { parentId: ITEM } });
const undo = write('undo', '/v1/list-items/restore', { body: { ids: [ITEM] }, bringsBack: [{ id: ITEM }] });
const other = write('other', '/v1/notes');

afterEach(() => vi.unstubAllGlobals());

test('cancelling a local id takes the writes that make or use it', () => {
  expect(cancelLocal([add, other, tick, step], [ITEM])).toEqual([other]);
});

test('the server’s id replaces the local one, whatever characters it holds', () => {
  expect(resolveLocal([tick, step, undo, other], ITEM, '$&/"')).toStrictEqual([
    { ...tick, path: '/v1/list-items/%24%26%2F%22/tick' },
    { ...step, body: { parentId: '$&/"' } },
    { ...undo, body: { ids: ['$&/"'] }, bringsBack: [{ id: '$&/"' }] },
    other,
  ]);
});

test('a write is an orphan unless an earlier one makes what it uses', () => {
  expect(orphanRefs(tick, [add, tick])).toEqual([]);
  expect(orphanRefs(tick, [tick, add])).toEqual([ITEM]);
  expect(orphanRefs(step, [other, step])).toEqual([ITEM]);
});

test('a browser without its own UUID maker still makes well-formed local ids', () => {
  vi.stubGlobal('crypto', { getRandomValues: (bytes: Uint8Array) => bytes.fill(0xff) });
  expect(`local-${uuid()}`.match(LOCAL)).toEqual(['local-ffffffff-ffff-4fff-bfff-ffffffffffff']);
});

import { expect, test } from 'vitest';
import { ADMIN_ITEMS, adminItems, searchAdmin } from './items';
import type { AdminItem } from './records';

const ids = (items: readonly AdminItem[]) => items.map(({ id }) => id);

test.each([
  ['pin', ['kid-pins', 'my-pin', 'locks']],
  ['PIN code', ['kid-pins', 'my-pin']],
  ['frame', ['frame-setup', 'frame-manual', 'pair-screen', 'devices', 'remote-setup']],
  ['°c', ['family-name']],
  ['lost phone', ['devices', 'sign-out']],
  ['DÍSPLAY', ['display']],
  ['isplay', []],
  ['?! 🌙', []],
])('a search for %j finds %j', (text, found) => {
  expect(ids(searchAdmin(text, ADMIN_ITEMS))).toEqual(found);
});

test.each([
  ['smart-home', {}, false, false],
  ['smart-home', { cameras: true }, false, true],
  ['smart-home', { smart_home: true, cameras: false }, false, true],
  ['staff', {}, false, false],
  ['staff', {}, true, true],
  ['display', {}, false, true],
])('the row %s with features %j and staff %s: shown is %s', (id, features, staff, shown) => {
  expect(ids(adminItems(features, staff)).includes(id)).toBe(shown);
});

test('every row has an id of its own', () => {
  expect(new Set(ids(ADMIN_ITEMS)).size).toBe(ADMIN_ITEMS.length);
});

import { expect, test } from 'vitest';
import { changesOf as cardChanges } from './board/calls';
import { bodyOf as plantBody } from './garden/calls';
import { townText } from './garden/words';
import { changesOf, draftOf } from './lists/changes';
import { savedBody } from './notes/drafts';
import { bodyOf, formOf } from './storage/form';
import { qtyText, useByText } from './storage/words';

type Gone = null | undefined;

const THING = { id: '1', name: 'Rice', category: 'food', location: 'Shed', level: 'none' } as const;
const ITEM = { id: '1', list_id: '1', text: 'Milk', done: false, important: false, reminded: false };
const NOTE = { id: '1', text: 'Hi', color: 'pink', pinned: false, archived: false };
const PLANT = { id: '1', crop: 'pea', planted: '2026-05-03', how: 'sow', count: 1 } as const;
const MADE = { created_at: '2026-05-03T12:00:00Z' };

test.each<[string, (gone: Gone) => object, object]>([
  [
    'a stored thing',
    (gone) => {
      const dates = { expires: gone, opened: gone, shelf_days: gone, warn_days: gone };
      return bodyOf(formOf({ ...THING, ...dates, spot: gone, qty: gone, unit: gone, note: gone }));
    },
    { spot: '', qty: 0, unit: '', note: '', expires: null, opened: null, shelfDays: null, warnDays: null },
  ],
  ['a list', (emoji) => draftOf({ id: '1', name: 'Shop', open: 0, emoji }), { emoji: '' }],
  [
    'a list item',
    (gone) => changesOf({ ...ITEM, ...MADE, due: gone, remind_at: gone, tags: gone }),
    { due: null, remindAt: null, tags: [] },
  ],
  ['a note', (gone) => savedBody({ ...NOTE, ...MADE, person_id: gone }), { personId: null }],
  [
    'a card',
    (gone) =>
      cardChanges({ id: '1', person_id: '1', title: 'Bike', col: 'todo', sort: 1, note: gone, due: gone }),
    { note: '', due: null },
  ],
  [
    'a planting',
    (gone) =>
      plantBody({
        ...PLANT,
        emoji: '🌱',
        name: 'Peas',
        status: 'growing',
        variety: gone,
        bed: gone,
        notes: gone,
      }),
    { variety: '', bed: '', notes: '' },
  ],
])('%s is saved whole, whether the server has sent null or nothing', (_, read, empty) => {
  expect(read(null)).toMatchObject(empty);
  expect(read(undefined)).toStrictEqual(read(null));
});

test.each([null, undefined])('a day, an amount or a town that is %s is not put into words', (gone) => {
  expect(useByText({ use_by: '2026-05-03', days_left: gone, level: 'none' })).toBe('');
  expect(qtyText({ qty: gone, unit: 'bags' })).toBe('0 bags');
  const town = { lastFrost: '05-05', firstFrost: '10-12', beds: [], latitude: gone, longitude: gone };
  expect(townText(town)).toBe('no town set yet');
});

import { expect, test } from 'vitest';
import { READY } from '@/foundation/session/features';
import type { MeRecord } from '@/foundation/session/records';
import { tilesFor, tilesToday } from './tileOrder';
import { labelSize } from './tileSizes';

const KID: MeRecord = { role: 'kid', shared: false, household: { id: 'h', name: 'Us' }, features: {} };
const ALL_ON = { ...KID, features: Object.fromEntries(Object.keys(READY).map((key) => [key, true])) };

test.each<[Partial<MeRecord>, boolean, string]>([
  [{}, false, 'timers cards ideas'],
  [{ role: 'grownup' }, true, 'timers cards ideas broadcast'],
  [{ role: 'grownup' }, false, 'timers cards ideas broadcast family admin'],
  [
    { role: 'grownup', hidden: ['timers', 'cards', 'broadcast', 'admin'] },
    false,
    'timers ideas family admin',
  ],
  [
    { features: { lists: true, bank: true, assistant: true }, hidden: ['bank'] },
    true,
    'lists timers cards ideas',
  ],
  [{ features: { assistant: true }, askOrvo: true }, true, 'timers cards ideas assistant'],
])('%j, wide %s, sees %s', (me, wide, keys) => {
  expect(tilesFor({ ...KID, ...me }, wide).map(({ key }) => key)).toEqual(keys.split(' '));
});

test('used tiles come first, equals keep their order, and tonight’s dinner is named', () => {
  const tiles = tilesToday(ALL_ON, true, {
    tileUse: { bank: 2, notes: 2, pdfs: 9 },
    dinner: { tonight: 'Tacos' },
  });
  expect(tiles.slice(0, 5).map(({ key }) => key)).toEqual(['pdfs', 'notes', 'bank', 'dinner', 'chores']);
  expect(tiles[3]?.sub).toBe('Tonight: Tacos');
});

test('an unused calendar keeps the last place of the first page', () => {
  const others = tilesFor(ALL_ON, true).flatMap(({ key }) => (key === 'calendar' ? [] : [key]));
  const tileUse = Object.fromEntries(others.map((key) => [key, 1]));
  const keys = tilesToday(ALL_ON, true, { tileUse }).map(({ key }) => key);
  expect(keys).toEqual([...others.slice(0, 11), 'calendar', ...others.slice(11)]);
});

test('the longest word sets the size of every label, up to a limit', () => {
  const units = { vw: 12.8, vh: 8 };
  expect(labelSize(['Bank'], units)).toBeCloseTo(28.16);
  expect(labelSize(['Beat the Clock', 'Broadcast'], units)).toBeCloseTo(21.12);
});

import { expect, test } from 'vitest';
import { orderAnswer, orderTap, sortAnswer, sortNext, sortPlace, sortStart, sortTakeBack } from './arrange';
import { addTo, coinsShown, takeFrom, tradeUp } from './build';
import { basketValue, orderValue, tilesValue } from './codes';
import { emojiOf, wordsOf } from './labels';

test('pictures are sorted first to last, one taken back comes next, and only a whole sorting has a code', () => {
  const three = [2, 0, 1].reduce(sortPlace, sortStart(4));
  expect(sortAnswer(three, 3)).toBeUndefined();
  expect(sortNext(sortTakeBack(three, 1))).toBe(1);
  expect(sortAnswer(sortPlace(three, 1), 3)).toBe(38);
  expect(basketValue([0, 1, 1, 0, 1])).toBe(22);
});

test('an order’s code is its rank among all orders', () => {
  const orders = ['012', '021', '102', '120', '201', '210', '1302', '3210'];
  expect(orders.map((order) => orderValue([...order].map(Number)))).toEqual([0, 1, 2, 3, 4, 5, 10, 23]);
  expect(orderTap([2, 0, 1], 0)).toEqual([2]);
  expect(orderAnswer([2, 0], 3)).toBeUndefined();
});

test('from the tiles t, a, c, s the word cat is 321', () => {
  expect(tilesValue([...'cat'].map((letter) => 'tacs'.indexOf(letter)))).toBe(321);
});

test.each([
  ['🐻‍❄️ Polar bear', '🐻‍❄️', 'Polar bear'],
  [' Rock ', '', 'Rock'],
  ['🌧️', '🌧️', ''],
])('the label "%s"', (label, emoji, words) => {
  expect([emojiOf(label), wordsOf(label)]).toEqual([emoji, words]);
});

test('a build stops at its limits, and trades ten ones for a ten', () => {
  const most = { tens: 9, ones: 19 };
  for (const same of [addTo(most, 'ten'), addTo(most, 'one'), tradeUp(most)]) expect(same).toBe(most);
  expect(takeFrom({ tens: 0, ones: 1 }, 'ten')).toEqual({ tens: 0, ones: 1 });
  expect(tradeUp({ tens: 3, ones: 12 })).toEqual({ tens: 4, ones: 2 });
  expect(addTo({ coins: Array<number>(15).fill(1) }, 5).coins).toHaveLength(15);
});

test('coins are shown largest first, and a tap takes back that very coin', () => {
  const coins = [5, 25, 1, 25];
  const shown = coinsShown(coins);
  expect(shown.map(({ v }) => v)).toEqual([25, 25, 5, 1]);
  expect(takeFrom({ coins }, shown[0]?.i ?? -1)).toEqual({ coins: [5, 1, 25] });
});

import fc from 'fast-check';
import { expect, test } from 'vitest';
import { dollars, MOST_CENTS, nameIn, toCents } from './book';

test.each([
  ['20', 2000],
  ['12.50', 1250],
  ['$ 2.5', 250],
  ['.5', 50],
  ['12.', 1200],
  ['0,5', 50],
  ['12,50', 1250],
  ['1,250', 125_000],
  ['100,000', 10_000_000],
])('"%s" is %i cents', (text, cents) => {
  expect(toCents(text)).toBe(cents);
});

test.each(['', '.', '0', '0.00', '1.234', '1.234,50', '100000.01', '0000001', '-5', '1e3'])(
  '"%s" is no amount',
  (text) => {
    expect(toCents(text)).toBeNull();
  },
);

test('every amount prints as Intl prints dollars, and reads back', () => {
  const usd = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' });
  fc.assert(
    fc.property(fc.integer({ min: 1, max: MOST_CENTS }), (cents) => {
      expect(dollars(cents)).toBe(usd.format(cents / 100));
      expect(toCents(dollars(cents))).toBe(cents);
    }),
  );
});

test('people who left are named by the open lines', () => {
  const line = { id: '1', owes: 'b', owesName: 'Bo', owed: 'c', owedName: 'Cy', cents: 1, note: '', at: 0 };
  const book = { people: [{ id: 'a', name: 'Al' }], open: [line] };
  expect(['a', 'b', 'c', 'd'].map((id) => nameIn(book, id))).toEqual(['Al', 'Bo', 'Cy', '?']);
});

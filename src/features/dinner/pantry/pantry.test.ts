import { expect, test } from 'vitest';
import { BLANK_DRAFT, bodyOf, draftFault, draftOf, scannedDraft } from './draft';
import { useBy } from './freshness';
import type { PantryItem } from './records';

const MILK: PantryItem = { id: 'milk', name: 'Milk', location: 'Fridge' };

test.each([
  [null, ''],
  [-3, 'Expired 3 days ago'],
  [-1, 'Expired yesterday'],
  [0, 'Use today'],
  [1, 'Use by tomorrow'],
  [7, 'Use within 7 days'],
  [8, 'Use by Mar 5'],
  [301, 'Use by Mar 5, 2026'],
])('%s days left reads “%s”', (days_left, words) => {
  expect(useBy({ ...MILK, expires: '2026-03-05', days_left })).toBe(words);
});

test.each([
  [{ brand: 'Sunny Acre', name: 'Corn' }, 'Sunny Acre Corn'],
  [{ brand: 'Sunny Acre', name: 'SUNNY ACRE corn' }, 'SUNNY ACRE corn'],
  [{ brand: null, name: 'x'.repeat(250) }, 'x'.repeat(200)],
  [undefined, ''],
])('a scanned product is named once with its brand (%#)', (product, name) => {
  expect(scannedDraft('20012346', product)).toEqual({ ...BLANK_DRAFT, name, barcode: '20012346' });
});

test('a draft needs a name, and a use-by day that is on the calendar or none', () => {
  const fault = (name: string, expires: string) =>
    draftFault({ ...BLANK_DRAFT, name, expires }, '2026-05-13');
  expect(fault(' ', '')).toBe('Give it a name');
  for (const day of ['2025-2-3', '2025-02-30', '2025-13-01'])
    expect(fault('Milk', day)).toBe('Type the use-by day like 2026-05-13, or tap a chip.');
  expect([fault('Milk', ' '), fault('Milk', '2028-02-29 ')]).toEqual(['', '']);
});

test('what an item lacks stays empty through the form, and no amount and no day are null', () => {
  expect(bodyOf(draftOf(MILK))).toEqual({ ...MILK, ingredient: '', qty: null, unit: '', expires: null });
});

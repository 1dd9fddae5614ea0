import { expect, test } from 'vitest';
import { cardChanged, mergeCard, saveNow } from './cardEdit';

test('a card is compared and undone by its own fields alone', () => {
  const saved = { name: 'Home', days: [1], dark: false };
  const edited = { name: 'House', days: [1], dark: true };
  expect(cardChanged(saved, edited, ['days'])).toBe(false);
  expect(cardChanged(saved, edited, ['days', 'dark'])).toBe(true);
  expect(mergeCard(edited, saved, ['dark'])).toEqual({ name: 'House', days: [1], dark: false });
});

test.each([
  [() => Promise.resolve(), ['after'], null],
  [() => Promise.reject(new Error('Too long.')), ['after', 'before'], 'Too long.'],
  [() => Promise.reject(new Error()), ['after', 'before'], 'Couldn’t save. Try again.'],
])('a save shows at once and is taken back when refused (%#)', async (send, shown, error) => {
  const seen: string[] = [];
  expect(await saveNow('before', 'after', (record) => seen.push(record), send)).toBe(error);
  expect(seen).toEqual(shown);
});

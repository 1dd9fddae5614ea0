import { afterEach, expect, test, vi } from 'vitest';
import { ACCENTS } from './colors';
import { personColor } from './personColor';
import { applyTheme, c, legible, scaledSize, textScale, themed } from './theme';
import { tileGlue } from './tileGlue';

afterEach(() => applyTheme(false, false));

test('a sheet follows the theme and is built once per change', () => {
  const factory = vi.fn(() => ({ title: { color: c.ink, fontSize: 15, lineHeight: 22, padding: 10 } }));
  const sheet = themed(factory);
  expect(sheet.title).toEqual({ color: '#2B2118', fontSize: 15, lineHeight: 22, padding: 10 });
  expect(Object.keys(sheet)).toEqual(['title']);
  expect(factory).toHaveBeenCalledTimes(1);

  applyTheme(true, true);
  expect({ ...sheet }).toEqual({
    title: { color: '#F3E9DD', fontSize: 17.3, lineHeight: 25.3, padding: 10 },
  });
  expect(factory).toHaveBeenCalledTimes(2);
});

test('big text outlasts a change that does not mention it', () => {
  applyTheme(false, true);
  applyTheme(true);
  expect(textScale()).toBe(1.15);
  expect([16, 24].map(scaledSize)).toEqual([18.4, 27.6]);
});

test.each([
  [{ id: 'a', color: '#123456' }, '#123456'],
  [{ id: 'abc' }, '#3A7CA5'],
  [{ id: 12 as unknown as string }, personColor({ id: '12' })],
  [{ id: 'a', color: '' }, '#2E7D4F'],
  [null, '#4F6D7A'],
])('the colour of %j is %s', (person, color) => expect(personColor(person)).toBe(color));

/** The contrast with white, as the accessibility guidelines reckon it. */
function contrast(color: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5]
    .map((at) => parseInt(color.slice(at, at + 2), 16) / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 1.05 / (0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05);
}

test.each([...Object.values(ACCENTS), '#FFFF00', '#00FF88'])(
  '%s can be read as a text on white',
  (accent) => {
    expect(contrast(legible(accent))).toBeGreaterThan(4.4);
  },
);

test.each([
  ['🍽️ Dinner time', '🍽️\u00A0Dinner time'],
  ['👨‍👩‍👦 People', '👨‍👩‍👦\u00A0People'],
  ['Plain 🎉 label', 'Plain 🎉 label'],
])('only a leading emoji is tied to its word: %s', (label, glued) => expect(tileGlue(label)).toBe(glued));

import { expect, test } from 'vitest';
import { DEFAULTS } from '../../../../dev-server/routes/bank/rules';
import { applyTheme, MONEY_THEMES } from './themes';

test('a theme changes names and pictures, and no number or key', () => {
  const [, , , , space] = MONEY_THEMES.map((theme) => applyTheme(DEFAULTS, theme));
  expect(space).toMatchObject({ theme: 'space', main: { one: 'Star Credit' }, reading: DEFAULTS.reading });
  expect(space?.save).toEqual({ ...DEFAULTS.save, name: 'Space Vault', emoji: '🛰️' });
  expect(space?.ores.at(-1)).toEqual({
    ...DEFAULTS.ores.at(-1),
    name: 'Galaxies',
    one: 'Galaxy',
    emoji: '🌌',
  });
  expect(DEFAULTS.main.name).toBe('Tokens');
});

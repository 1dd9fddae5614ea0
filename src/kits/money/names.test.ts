import { afterEach, expect, test, vi } from 'vitest';
import { applyTheme, MONEY_THEMES } from '@/features/bank/settings/themes';
import { RECORD_AGE_MS } from '@/foundation/session/askAgain';
import { sessionActions } from '@/foundation/session/session';
import { DEFAULTS } from '../../../dev-server/routes/bank/rules';
import { signedInApp } from '../../../test/app';
import type { LookSettings } from './look';
import { createLookStore } from './lookStore';
import { oreEmoji, payName, payWord, setMoneyLook } from './names';

const [, , , pirates, space] = MONEY_THEMES.map((theme) => applyTheme(DEFAULTS, theme));
if (!pirates || !space) throw new Error('A theme is missing.');

afterEach(() => void vi.useRealTimers());

test('the household’s words are used everywhere, and leave with it', async () => {
  await signedInApp();
  setMoneyLook({ ...space, main: { ...space.main, emoji: '' }, play: { ore: 'emerald' } });
  expect([payWord('learn', -1), payWord('learn', 0), payWord('play')]).toEqual([
    '🧠 Brain Wave',
    '🧠 Brain Waves',
    '☄️ Comets',
  ]);
  expect(['token', 'save', 'stk_KITE', 'constructor'].map(oreEmoji)).toEqual(['🟡', '🛰️', '📈', '⭐']);

  await sessionActions.signOut();
  expect([payWord('learn', 1), payWord('play'), oreEmoji('save')]).toEqual(['🧠 brain', '⛓️ iron', '🏦']);
});

test.each(['Étoiles', '星星', '5-Stars'])(
  'without its emoji, the currency "%s" keeps its whole name',
  (name) => {
    setMoneyLook({ ...DEFAULTS, ores: DEFAULTS.ores.map((ore) => ({ ...ore, name })) });
    expect(payName('learn')).toBe(name);
  },
);

function lookWithSlowServer() {
  const asks: { resolve: (settings: LookSettings) => void; reject: (error: Error) => void }[] = [];
  const look = createLookStore(() => new Promise((resolve, reject) => asks.push({ resolve, reject })));
  return { look, asks, name: () => look.store.getState().main.name };
}

test('the names are asked for again after a failure, and once they are old', async () => {
  vi.useFakeTimers();
  const { look, asks, name } = lookWithSlowServer();
  const both = Promise.all([look.load(), look.load()]);
  asks[0]?.reject(new Error('down'));
  await both;
  const retry = look.load();
  asks[1]?.resolve(space);
  await retry;
  await look.load();
  expect([asks.length, name()]).toEqual([2, 'Star Credits']);

  vi.advanceTimersByTime(RECORD_AGE_MS);
  const later = look.load();
  asks[2]?.resolve(pirates);
  await later;
  expect(name()).toBe('Doubloons');
});

test('a late answer replaces neither newer names nor the next household’s', async () => {
  const { look, asks, name } = lookWithSlowServer();
  const forOld = look.load();
  look.forget();
  const forNew = look.load();
  asks[0]?.resolve(space);
  await forOld;
  expect(name()).toBe('Tokens');

  look.set(pirates);
  asks[1]?.resolve(space);
  await forNew;
  expect(name()).toBe('Doubloons');
});

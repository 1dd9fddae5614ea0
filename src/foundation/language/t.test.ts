import { expect, test } from 'vitest';
import { secureStore } from '@/native/secureStore';
import { deviceLang, loadDeviceLang, localeNow, setDeviceLang, setFamilyLang, t } from './t';

test.each([
  ['Page {n} of {count}', { n: 2, count: 5 }, 'Page 2 of 5'],
  ['Place: {place}, {constructor}.', {}, 'Place: {place}, {constructor}.'],
  ['{a} and {n}', { a: '{n} $&', n: 0 }, '{n} $& and 0'],
])('%s with %j', (text, values, shown) => {
  expect(t(text, values)).toBe(shown);
});

test('the device’s choice is kept while English stays in force', async () => {
  await secureStore.set('orvo.lang', 'es');
  await loadDeviceLang();
  setFamilyLang('es');
  expect([deviceLang(), localeNow()]).toEqual(['es', 'en-US']);

  await setDeviceLang(null);
  expect([deviceLang(), await secureStore.get('orvo.lang')]).toEqual([null, null]);
});

import { expect, test } from 'vitest';
import { mountHook } from '../../../../test/hook';
import { useSheet } from './useSheet';

test('a slow save closes, and blames, only the sheet it was made in', async () => {
  const sheet = await mountHook(() => useSheet<string>());
  const answers: ((saved: boolean) => void)[] = [];
  const startSave = () =>
    sheet.step(({ save }) => void save(() => new Promise((resolve) => answers.push(resolve))));

  await sheet.step(({ open }) => open('Milk'));
  await startSave();
  await startSave();
  await sheet.step(({ close }) => close());
  await sheet.step(({ open }) => open('Milk'));
  await sheet.step(() => answers[0]?.(true));
  await sheet.step(() => answers[1]?.(false));
  expect(sheet.now().subject).toBe('Milk');
  expect(sheet.now().ownError('Not now.')).toBe('');

  await startSave();
  await sheet.step(() => answers[2]?.(false));
  expect(sheet.now().subject).toBe('Milk');
  expect(sheet.now().ownError('Not now.')).toBe('Not now.');

  await startSave();
  await sheet.step(() => answers[3]?.(true));
  expect(sheet.now().subject).toBeUndefined();
});

import { expect, test } from 'vitest';
import { signedInApp } from '../../../../test/app';
import { mountHook } from '../../../../test/hook';
import { useAtOnce } from './useAtOnce';

test('a press shows at once, and one that takes it back on a slow line is saved too', async () => {
  await signedInApp();
  const saved: boolean[] = [];
  let answer = () => {};
  const save = (on: boolean) => {
    saved.push(on);
    return new Promise<void>((resolve) => (answer = resolve));
  };
  const star = await mountHook(() => useAtOnce(false, save));
  const press = () => star.step(([, tap]) => void tap());

  await press();
  expect(star.now()[0]).toBe(true);
  await press();
  expect(star.now()[0]).toBe(false);
  await star.step(() => answer());
  await star.step(() => answer());
  expect(saved).toEqual([true, false]);
});

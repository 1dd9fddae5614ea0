import { expect, test } from 'vitest';
import { mountHook } from '../../../../test/hook';
import { useEntry } from './useEntry';

test('the box empties at once, takes the next entry, and gets a refused one back', async () => {
  const answers: ((taken: boolean) => void)[] = [];
  const added: string[] = [];
  const box = await mountHook(() =>
    useEntry((text) => {
      added.push(text);
      return new Promise((resolve) => answers.push(resolve));
    }),
  );
  const add = async (text: string) => {
    await box.step(({ setTyped }) => setTyped(text));
    await box.step(({ send }) => send());
  };

  await add(' Milk ');
  expect(box.now().typed).toBe('');
  await add('Eggs');
  await add('  ');
  expect(added).toEqual(['Milk', 'Eggs']);

  await box.step(() => answers[0]?.(true));
  expect(box.now().typed).toBe('  ');
  await box.step(() => answers[1]?.(false));
  expect(box.now().typed).toBe('Eggs');

  await add('Bread');
  await box.step(({ setTyped }) => setTyped('Jam'));
  await box.step(() => answers[2]?.(false));
  expect(box.now().typed).toBe('Bread Jam');
});

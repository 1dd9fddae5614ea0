import { useState } from 'react';
import { expect, test } from 'vitest';
import { mountHook } from '../../../../test/hook';
import { usePages } from './usePages';

test('older rows stay below a newer first page, unless some between them are missing', async () => {
  const page = (from: number, to: number) => ({
    rows: Array.from({ length: from - to + 1 }, (_, i) => ({ id: from - i })),
    next: to > 1 ? to : null,
  });
  const log = await mountHook(() => {
    const [newest, reload] = useState(page(9, 7));
    return { ...usePages(newest, async (before) => page(Number(before) - 1, Number(before) - 3)), reload };
  });
  const shown = () => log.now().rows?.map(({ id }) => id);

  await log.step(({ older }) => older());
  expect(shown()).toEqual([9, 8, 7, 6, 5, 4]);
  await log.step(({ reload }) => reload(page(11, 9)));
  expect(shown()).toEqual([11, 10, 9, 8, 7, 6, 5, 4]);
  await log.step(({ older }) => older());
  expect(shown()?.at(-1)).toBe(1);
  expect(log.now().hasOlder).toBe(false);

  await log.step(({ reload }) => reload(page(30, 28)));
  expect(shown()).toEqual([30, 29, 28]);
  expect(log.now().hasOlder).toBe(true);
});

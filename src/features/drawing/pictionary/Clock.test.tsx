import { renderToStaticMarkup } from 'react-dom/server';
import { expect, onTestFinished, test, vi } from 'vitest';
import { mountHook } from '../../../../test/hook';
import { Clock } from './Clock';
import { newGame } from './game';
import { usePictionary } from './usePictionary';

test('the time to draw stays whole when the device has its clock put right', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const table = await mountHook(usePictionary);
  await table.step(({ begin }) => begin(newGame([{ id: 'a' }], 60, 1).game));
  vi.setSystemTime(Date.now() + 3_600_000);
  const until = table.now().game?.until ?? 0;
  expect(renderToStaticMarkup(<Clock until={until} onDone={() => {}} say={() => {}} />)).toContain('⏱ 1:00');
});

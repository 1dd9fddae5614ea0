import { expect, onTestFinished, test, vi } from 'vitest';
import { signal } from '@/foundation/signal';
import { comeToFront } from '../../../test/devices/node/foreground';
import { HIDE_AGAIN_MS, keepBarHidden } from './hiddenBar';

test('the bar is hidden again after its last showing and on a return, until it is given back', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const shown = signal();
  let hidden = false;
  function swipeIn() {
    hidden = false;
    shown.emit();
    vi.advanceTimersByTime(HIDE_AGAIN_MS - 1);
  }

  const giveBack = keepBarHidden({ setHidden: (on) => (hidden = on), onShown: shown.on });
  expect(hidden).toBe(true);
  swipeIn();
  swipeIn();
  expect(hidden).toBe(false);
  vi.advanceTimersByTime(1);
  expect(hidden).toBe(true);

  swipeIn();
  comeToFront();
  expect(hidden).toBe(true);

  giveBack();
  comeToFront();
  swipeIn();
  vi.runAllTimers();
  expect(hidden).toBe(false);
});

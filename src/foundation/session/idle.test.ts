import { expect, onTestFinished, test, vi } from 'vitest';
import { HOUR_MS } from '@/foundation/clock/units';
import { idleMs, onTouch, touched } from './idle';

test('whoever hears of a touch still sees how long nobody had been there', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  touched();
  const alone = vi.fn(idleMs);
  onTestFinished(onTouch(alone));
  vi.advanceTimersByTime(HOUR_MS);
  touched();
  expect(alone).toHaveReturnedWith(HOUR_MS);
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { signal } from '@/foundation/signal';
import type { FingerEvent } from '@/native/fingers.types';
import { HOLD_MS, watchCornerHold } from './cornerHold';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const finger = (phase: FingerEvent['phase'], x = 30, y = 30, count = 1) => ({ phase, x, y, count });

test.each([
  ['a finger that stays in the corner', finger('down'), finger('move', 71, 71), true],
  ['lifting', finger('down'), finger('up'), false],
  ['sliding out', finger('down'), finger('move', 30, 72), false],
  ['sliding in', finger('down', 72, 30), finger('move'), false],
  ['a second finger', finger('down'), finger('down', 20, 20, 2), false],
])('%s', (_, first, late, opens) => {
  const fingers = signal<[FingerEvent]>();
  const held = vi.fn();
  watchCornerHold(fingers.on, held);

  fingers.emit(first);
  vi.advanceTimersByTime(HOLD_MS - 100);
  fingers.emit(late);
  expect(held).not.toHaveBeenCalled();
  vi.advanceTimersByTime(opens ? 100 : 2 * HOLD_MS);
  expect(held).toHaveBeenCalledTimes(opens ? 1 : 0);
});

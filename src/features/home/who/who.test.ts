import { expect, test, vi } from 'vitest';
import { ApiError } from '@/foundation/server/errors';
import { askWhosHere, onWhosHere } from '@/kits/who/whosHere';
import { pinWayFor } from '@/foundation/pins/refusal';

test.each([
  [new ApiError(403, '', { hasPin: true, area: 'all' }), false, 'type'],
  [new ApiError(403, '', { hasPin: false, area: 'all' }), true, 'set'],
  [new ApiError(400, ''), true, 'type'],
  [new ApiError(400, ''), false, null],
  [new ApiError(0, ''), true, null],
])('refusal %#', (failure, has_pin, way) => {
  expect(pinWayFor(failure, { id: 'theo', name: 'Theo', role: 'kid', has_pin })).toBe(way);
});

test('asks that nobody heard open the next picker once', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  askWhosHere();
  askWhosHere();
  onWhosHere(first)();
  onWhosHere(second)();
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 0]);
});

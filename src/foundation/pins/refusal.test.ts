import { expect, test } from 'vitest';
import { ApiError } from '@/foundation/server/errors';
import { pinWayFor } from './refusal';

test.each([
  [new ApiError(403, '', { hasPin: true, area: 'all' }), false, 'type'],
  [new ApiError(403, '', { hasPin: false, area: 'all' }), true, 'set'],
  [new ApiError(400, ''), true, 'type'],
  [new ApiError(400, ''), false, null],
  [new ApiError(0, ''), true, null],
])('refusal %#', (failure, has_pin, way) => {
  expect(pinWayFor(failure, { id: 'theo', name: 'Theo', role: 'kid', has_pin })).toBe(way);
});

import { expect, test, vi } from 'vitest';
import { frameState, simulatedFrame } from '../../e2e/support/device/simulatedFrame';

const frame = frameState();
vi.doMock('@/native/orvoDevice', () => ({ OrvoDevice: simulatedFrame(frame) }));
const { louder } = await import('./deviceVolume');

test('a low volume is raised and set back', () => {
  frame.volume = 0.3;
  const restore = louder(1);
  expect(frame.volume).toBe(1);
  restore();
  expect(frame.volume).toBe(0.3);
});

test.each([
  { volume: 0.9, failing: [] },
  { volume: null, failing: [] },
  { volume: 0.3, failing: ['volume'] },
])('%j is left alone, and so is what somebody sets meanwhile', (state) => {
  Object.assign(frame, state);
  const restore = louder(0.8);
  expect(frame.volume).toBe(state.volume);
  frame.volume = 0.5;
  restore();
  expect(frame.volume).toBe(0.5);
});

import { expect, test, vi } from 'vitest';
import { frameState, simulatedFrame } from '../../test/devices/browser/simulatedFrame';
import { memorySecureStore } from '../../test/devices/node/secureStore';

const frame = frameState();
vi.doMock('@/native/orvoDevice', () => ({ OrvoDevice: simulatedFrame(frame) }));
const secureStore = memorySecureStore();
vi.doMock('@/native/secureStore', () => ({ secureStore }));
const { canSetVolume, louder } = await import('./deviceVolume');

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

test.each([
  [{ volume: 0.3 }, true],
  [{ volume: 1, volumeFixed: true }, false],
  [{ volume: null }, false],
  [{ failing: ['setVolume' as const] }, false],
])('whether the volume of %j can be set is %s, and asking changes nothing', (state, can) => {
  Object.assign(frame, frameState(state));
  expect([canSetVolume(), frame.volume]).toEqual([can, frameState(state).volume]);
});

test('the family’s own volume is back after the last of two overlapping calls, whichever ends first', () => {
  for (const last of [0, 1]) {
    Object.assign(frame, frameState({ volume: 0.1 }));
    const ends = [louder(0.35), louder(1)];
    expect(frame.volume).toBe(1);
    ends[1 - last]?.();
    expect(frame.volume).toBe([0.35, 1][last]);
    ends[last]?.();
    expect(frame.volume).toBe(0.1);
  }
});

test('a restart while it is raised sets it back, once', async () => {
  Object.assign(frame, frameState({ volume: 0 }));
  louder(1);
  expect(frame.volume).toBe(1);
  vi.resetModules();
  const restarted = await import('./deviceVolume');
  await restarted.restoreVolume();
  expect(frame.volume).toBe(0);
  frame.volume = 0.5;
  await restarted.restoreVolume();
  expect(frame.volume).toBe(0.5);
});

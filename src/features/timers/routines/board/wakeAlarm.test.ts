import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startWakeAlarm } from './wakeAlarm';

const MINUTE = 60_000;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function alarm({ first = 'harp', minutesIn = 0, onFrame = false } = {}) {
  const heard: string[] = [];
  const volume: string[] = [];
  const onRunOut = vi.fn<() => void>();
  const stop = startWakeAlarm(
    { startAt: Date.now() - minutesIn * MINUTE, first, onRunOut },
    {
      play: (sound, level) => heard.push(`${sound} ${level}`),
      say: () => heard.push('speech'),
      canSetVolume: () => onFrame,
      louder(level) {
        volume.push(`up to ${level}`);
        return () => volume.push('back');
      },
    },
  );
  return { heard, volume, onRunOut, stop };
}

test.each([
  ['harp', 0, 'alarm-harp 0.35'],
  ['kazoo', 0, 'alarm-birds 0.35'],
  ['harp', 5, 'alarm-marimba 0.7'],
  ['marimba', 5, 'alarm-bells 0.7'],
  ['harp', 10, 'alarm-rise 1'],
])('with %s chosen, %i minutes in, it plays %s', (first, minutesIn, sound) => {
  expect(alarm({ first, minutesIn }).heard).toEqual([sound]);
});

test('in the last stage every fourth play is speech, which gets time to finish', () => {
  const { heard } = alarm({ minutesIn: 10 });
  vi.advanceTimersByTime(16_500);
  expect(heard).toEqual(['alarm-rise 1', 'alarm-rise 1', 'alarm-rise 1', 'speech']);
  vi.advanceTimersByTime(500);
  expect(heard).toHaveLength(5);
});

test('a frame is turned up stage by stage, and set back when the alarm gives up', () => {
  const { heard, volume, onRunOut, stop } = alarm({ onFrame: true });
  vi.advanceTimersByTime(31 * MINUTE);
  expect([heard[0], onRunOut.mock.calls.length, vi.getTimerCount()]).toEqual(['alarm-harp 1', 1, 0]);
  stop();
  expect(volume).toEqual(['up to 0.35', 'back', 'up to 0.7', 'back', 'up to 1', 'back']);
});

test('stopping it sets the volume back and ends the ringing', () => {
  const { heard, volume, stop } = alarm({ onFrame: true });
  stop();
  vi.advanceTimersByTime(MINUTE);
  expect([heard.length, volume]).toEqual([1, ['up to 0.35', 'back']]);
});

test('it rings on when the clock is put back', () => {
  const { heard } = alarm({ minutesIn: 1 });
  vi.setSystemTime(Date.now() - MINUTE);
  vi.advanceTimersByTime(MINUTE / 2);
  expect(heard.length).toBeGreaterThan(2);
});

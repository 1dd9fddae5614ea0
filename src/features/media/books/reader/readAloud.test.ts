import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DeviceSpeech } from '@/native/deviceSpeech.types';
import { readPage, type Voices } from './readAloud';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function reading(text = 'One', nextText?: string) {
  const speak = vi.fn<Voices['speak']>();
  const say = vi.fn<DeviceSpeech['say']>();
  const voices = { speak, keepReady: vi.fn(), stopSpeaking: vi.fn(), deviceSpeech: { say, stop: vi.fn() } };
  const onRead = vi.fn();
  const stop = readPage(voices, text, nextText, onRead);
  return { ...voices, say, onRead, stop, engine: speak.mock.lastCall?.[3] };
}

test('a long page is cut short, the next is fetched ahead, and the turn comes a moment after the end', () => {
  const { speak, keepReady, engine, onRead } = reading('a'.repeat(2000), 'b'.repeat(2000));
  expect([speak.mock.lastCall?.[0], keepReady.mock.lastCall]).toEqual(['a'.repeat(1200), ['b'.repeat(1200)]]);
  engine?.done();
  vi.advanceTimersByTime(599);
  expect(onRead).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(onRead).toHaveBeenCalledOnce();
});

test.each([
  ['done', 1],
  ['failed', 0],
] as const)('without clips the device reads the page; when that is %s, %i page turns', (how, turns) => {
  const { engine, say, onRead } = reading('One 🌙');
  engine?.quiet();
  expect(say.mock.lastCall).toMatchObject(['One', { rate: 0.9 }]);
  say.mock.lastCall?.[1].onEnd?.(how);
  vi.runAllTimers();
  expect(onRead).toHaveBeenCalledTimes(turns);
});

test('once stopped, both voices are silent and nothing that comes late turns the page', () => {
  const { engine, stop, say, onRead, stopSpeaking, deviceSpeech } = reading();
  engine?.done();
  stop();
  engine?.done();
  engine?.quiet();
  vi.runAllTimers();
  expect([onRead, say, stopSpeaking, deviceSpeech.stop].map(({ mock }) => mock.calls.length)).toEqual([
    0, 0, 1, 1,
  ]);
});

import { expect, onTestFinished, test, vi } from 'vitest';
import { mountHook } from '../../../../../test/hook';
import type { BeatRun } from '../records';
import { useRace } from './useRace';

const RUN: BeatRun = {
  id: 'run',
  title: 'Tidy',
  emoji: '🧸',
  rules: '',
  voice: '',
  minutes: 5,
  state: 'running',
  total: 300,
  ready: 16,
  left: 200,
  people: [],
  tokens: {},
  started_at: '',
};

test('a race runs on when the device has its clock put right, and ends in time', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const race = await mountHook(() => useRace(RUN));

  vi.setSystemTime(Date.now() + 3_600_000);
  await race.step(() => vi.advanceTimersByTime(10_000));
  expect(race.now()).toMatchObject({ state: 'running', left: 190 });

  await race.step(() => vi.advanceTimersByTime(190_000));
  expect(race.now()).toMatchObject({ state: 'done', left: 0 });
});

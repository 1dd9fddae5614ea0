import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { AlarmList, AlarmSetting } from '@/features/timers/alarms/records';
import { minutesToNextAlarm } from '../rest/sunrise';
import { alarmLine, alarmName, startAlarmLoop } from './alarmLoop';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
const FRIDAY_0659_IN_TOKYO = Date.parse('2026-05-15T06:59:00+09:00');

beforeEach(() => void vi.useFakeTimers({ now: FRIDAY_0659_IN_TOKYO }));
afterEach(() => void vi.useRealTimers());

function alarm(id: string, more?: Partial<AlarmSetting>): AlarmSetting {
  return { id, enabled: true, at: '07:00', days: 127, label: '', volume: 2, snoozeMin: 9, ...more };
}

function loopOver(...alarms: AlarmSetting[]) {
  const rung: string[] = [];
  const loadAlarms = vi.fn(async (): Promise<AlarmList> => ({ alarms, tz: 'Asia/Tokyo' }));
  const reportRang = vi.fn(async (_id: string) => {});
  const stop = startAlarmLoop({ now: Date.now, loadAlarms, reportRang, ring: ({ id }) => rung.push(id) });
  onTestFinished(stop);
  return { rung, loadAlarms, reportRang, stop };
}

test('alarms ring once in their minute on their days, also while the list cannot be loaded', async () => {
  const { rung, loadAlarms } = loopOver(
    alarm('school', { days: 31 }),
    alarm('daily'),
    alarm('off', { enabled: false }),
  );
  loadAlarms.mockRejectedValue(new Error('offline'));
  await vi.advanceTimersByTimeAsync(MINUTE - 1);
  expect(rung).toEqual([]);
  await vi.advanceTimersByTimeAsync(5 * MINUTE);
  expect(rung).toEqual(['school', 'daily']);
  await vi.advanceTimersByTimeAsync(DAY);
  expect(rung).toEqual(['school', 'daily', 'daily']);
});

test('a one-off alarm is reported, and the list is then loaded again', async () => {
  const { rung, loadAlarms, reportRang } = loopOver(alarm('once', { at: '06:59', days: 0 }));
  await vi.advanceTimersByTimeAsync(MINUTE - 1);
  expect(rung).toEqual(['once']);
  expect(reportRang.mock.calls).toEqual([['once']]);
  expect(loadAlarms).toHaveBeenCalledTimes(2);
});

test('a missed minute is not caught up', async () => {
  const { rung } = loopOver(alarm('daily'));
  await vi.advanceTimersByTimeAsync(0);
  vi.setSystemTime(FRIDAY_0659_IN_TOKYO + 2 * MINUTE);
  await vi.advanceTimersByTimeAsync(5 * MINUTE);
  expect(rung).toEqual([]);
});

test.each([0, 1000])('a loop stopped after %i ms leaves no timer and no glow behind', async (ms) => {
  const { stop } = loopOver(alarm('daily'));
  if (ms) await vi.advanceTimersByTimeAsync(ms);
  expect(minutesToNextAlarm()).toBe(ms ? 1 : null);
  stop();
  await vi.advanceTimersByTimeAsync(0);
  expect(vi.getTimerCount()).toBe(0);
  expect(minutesToNextAlarm()).toBeNull();
});

test('an alarm without a label goes by its time', () => {
  expect([alarmName(alarm('a')), alarmLine(alarm('a'))]).toEqual(['⏰ 7:00 am', 'It’s 7:00 am.']);
});

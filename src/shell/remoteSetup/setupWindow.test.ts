import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { frameState, simulatedFrame, type FrameState } from '../../../test/devices/browser/simulatedFrame';
import { comeToFront, onForeground } from '../../../test/devices/node/foreground';
import { memorySecureStore } from '../../../test/devices/node/secureStore';
import { createSetupWindow, type SetupStatus } from './setupWindow';

const MINUTE = 60_000;
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

let stopWatching = () => {};
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  stopWatching();
  vi.useRealTimers();
});

/** Starts the app, in place of the run before it. */
function start(frame: FrameState | null, secureStore = memorySecureStore()) {
  stopWatching();
  const moment = Date.now();
  vi.clearAllTimers().setSystemTime(moment);
  const reports: SetupStatus[] = [];
  const door = createSetupWindow({
    frame: frame && simulatedFrame(frame),
    secureStore,
    now: () => Date.now(),
    onForeground,
    report: (status) => reports.push(status),
  });
  stopWatching = door.watch();
  return { ...door, reports, secureStore };
}

test.each([
  [0, 1],
  [5, 5],
  [90, 30],
  [undefined, 30],
  ['soon', 30],
  [NaN, 30],
])('asked for %s minutes, the door shuts by itself after %i', async (minutes, kept) => {
  const frame = frameState();
  const door = start(frame);
  await door.setReporting(true);
  const until = Date.now() + kept * MINUTE;
  await door.runSetupCommand({ action: 'open', minutes });
  await pass(kept * MINUTE - 1);
  expect(frame.adb).toBe(true);
  await pass(1);
  expect(frame.adb).toBe(false);
  expect(door.reports.slice(1, 3)).toEqual([
    { owner: true, adb: true, until },
    { owner: true, adb: false, until: null },
  ]);
});

test('a window outlasts a restart, and ends on time', async () => {
  const frame = frameState();
  const first = start(frame);
  const { until } = await first.openRemoteSetup(10);
  await pass(4.5 * MINUTE);
  const second = start(frame, first.secureStore);
  await pass(5.5 * MINUTE - 1);
  expect(second.status.getState()).toEqual({ owner: true, adb: true, until });
  await pass(1);
  expect(frame.adb).toBe(false);
  expect(second.reports).toEqual([]);
});

test.each([false, true])(
  'a door found open at the start gets 20 seconds (reopened meanwhile: %s)',
  async (reopen) => {
    const frame = frameState({ adb: true });
    const door = start(frame);
    await pass(19_999);
    expect(frame.adb).toBe(true);
    if (reopen) await door.openRemoteSetup();
    await pass(1);
    expect(frame.adb).toBe(reopen);
  },
);

test('a door that would not shut is shut by a later check', async () => {
  const frame = frameState();
  const door = start(frame);
  await door.openRemoteSetup();
  frame.failing = ['setAdb'];
  expect(await door.closeRemoteSetup()).toEqual({ owner: true, adb: true, until: null });
  frame.failing = [];
  comeToFront();
  await pass(0);
  expect(frame.adb).toBe(false);
});

test('after a release the door is left as it is, and nothing more can be asked', async () => {
  const frame = frameState();
  const door = start(frame);
  await door.openRemoteSetup();
  await door.runSetupCommand({ action: 'release' });
  await pass(60 * MINUTE);
  expect(await door.closeRemoteSetup()).toEqual({ owner: false, adb: true, until: null });
  await expect(door.openRemoteSetup()).rejects.toThrow('so it can’t open remote setup.');
  await expect(door.releaseOwner()).rejects.toThrow('Hobri isn’t in charge of this frame.');
});

test('a device without the frame module reports nothing', async () => {
  const door = start(null);
  await door.setReporting(true);
  expect(await door.closeRemoteSetup()).toEqual({ owner: false, adb: null, until: null });
  expect(door.reports).toEqual([]);
});

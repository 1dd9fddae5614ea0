import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { signal } from '@/foundation/signal';
import { frameState, simulatedFrame, type FrameState } from '../../../test/devices/browser/simulatedFrame';
import { memoryTextFiles } from '../../../test/devices/node/textFiles';
import { fromOrvoTime, readSaved } from './anchor';
import { createClock } from './trustedClock';

const NOON = Date.UTC(2026, 5, 1, 12);
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

beforeEach(() => void vi.useFakeTimers({ now: NOON }));
afterEach(() => void vi.useRealTimers());

/** Starts the app on a frame, or on a phone when there is no frame. */
async function startApp(frame?: FrameState, files = memoryTextFiles()) {
  const front = signal();
  const clock = createClock({ frame: frame ? simulatedFrame(frame) : null, files, onForeground: front.on });
  await clock.start();
  const hear = (time: number) => clock.noteServerDate(String(time), clock.mono(), clock.mono());
  return { clock, files, hear, comeToFront: front.emit };
}

test.each([
  ['a fresh answer', `${NOON}`, 300, { control: 'no-store' }, true],
  ['max-age=0', ` ${NOON} `, 300, { control: 'max-age=0' }, true],
  ['an age', `${NOON}`, 300, { age: '0' }, false],
  ['a max-age', `${NOON}`, 300, { control: 'Max-Age=60' }, false],
  ['immutable', `${NOON}`, 300, { control: 'public, immutable' }, false],
  ['a slow answer', `${NOON}`, 15_001, {}, false],
  ['seconds', `${NOON / 1000}`, 300, {}, false],
  ['no header', null, 300, {}, false],
])('server time with %s', (_, header, end, cache, taken) => {
  expect(fromOrvoTime(header, 0, end, cache)).toEqual(taken ? { at: NOON, mono: 150, sure: true } : null);
});

test.each([null, 'oops', 'null', '{"t":"1","el":1}'])('a saved file of %j gives nothing', (text) => {
  expect(readSaved(text)).toBeNull();
});

test.each([
  [30_000, 0, []],
  [61_000, 61_000, []],
  [-2 * MINUTE, -2 * MINUTE, [-2 * MINUTE]],
])('a server %i ms ahead moves the time by %i', async (ahead, moved, jumps) => {
  const { clock, hear } = await startApp();
  const heard: number[] = [];
  clock.onClockJump(() => {
    throw new Error('a careless listener');
  });
  clock.onClockJump((delta) => heard.push(delta));
  hear(NOON + ahead);
  await vi.advanceTimersByTimeAsync(HOUR);
  expect(clock.now()).toBe(NOON + HOUR + moved);
  expect(heard).toEqual(jumps);
});

test('a frame sets its clock straight after boot, and tries again only after five minutes', async () => {
  const frame = frameState({ uptimeMs: 1000 });
  const { clock, hear } = await startApp(frame);
  hear(NOON + 10 * MINUTE);
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(clock.lastClockFix()).toEqual({
    at: '2026-06-01T12:10:00.000Z',
    by: 10 * MINUTE,
    how: 'server',
    ok: true,
  });

  clock.clockSuspect();
  expect(frame.timesSet).toEqual([NOON + 10 * MINUTE]);

  frame.failing = ['setTime'];
  await vi.advanceTimersByTimeAsync(3 * MINUTE);
  clock.clockSuspect();
  await vi.advanceTimersByTimeAsync(0);
  expect(clock.lastClockFix()).toMatchObject({ at: '2026-06-01T12:15:00.000Z', ok: false });
});

test.each([
  [
    'the same boot carries the time on',
    { boots: 1, uptimeMs: 20_000 + HOUR },
    NOON - 72 * HOUR,
    NOON + HOUR,
    false,
  ],
  ['a reboot with a slow clock is no earlier than the save', { boots: 2 }, NOON - 72 * HOUR, NOON, true],
  ['a reboot with a later clock believes it', { boots: 2 }, NOON + 2 * HOUR, NOON + 2 * HOUR, false],
])('%s', async (_, after, deviceTime, time, unsure) => {
  const { hear, files } = await startApp(frameState());
  hear(NOON);
  vi.setSystemTime(deviceTime);
  const { clock } = await startApp(frameState(after), files);
  expect([clock.now(), clock.unsure.getState()]).toEqual([time, unsure]);
});

test('only a frame still trusts its anchor after being in the background', async () => {
  for (const [frame, time] of [
    [undefined, NOON],
    [frameState(), NOON + HOUR],
  ] as const) {
    const { clock, hear, comeToFront } = await startApp(frame);
    hear(NOON + HOUR);
    comeToFront();
    expect(clock.now()).toBe(time);
  }
});

test('a wrong clock is corrected once, and sleep is no correction', async () => {
  const { clock, hear, comeToFront } = await startApp();
  const corrections: number[] = [];
  clock.onCorrection((delta) => corrections.push(delta));
  hear(NOON + HOUR);
  comeToFront();
  hear(NOON + HOUR);
  expect(corrections).toEqual([HOUR, -HOUR, HOUR]);

  // The device sleeps for an hour: only its own clock goes on.
  vi.setSystemTime(NOON + HOUR);
  hear(NOON + 2 * HOUR);
  comeToFront();
  hear(NOON + 2 * HOUR);
  expect(corrections.slice(3)).toEqual([-HOUR, HOUR]);
});

test.each([
  ['a browser that slept for an hour', undefined, HOUR, HOUR + MINUTE],
  ['a browser whose time was set back', undefined, -HOUR, MINUTE],
  ['a frame whose time was set right', frameState(), HOUR, MINUTE],
])('how long nobody was there, in %s', async (_, frame, moved, alone) => {
  const { clock } = await startApp(frame);
  const since = clock.throughSleep();
  vi.setSystemTime(NOON + moved);
  expect(clock.throughSleep() - since).toBe(Math.max(0, alone - MINUTE));
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(clock.throughSleep() - since).toBe(alone);
});

test('a change of the device’s clock is a jump, watched only while somebody listens', async () => {
  const { clock } = await startApp();
  const timersBefore = vi.getTimerCount();
  const listener = vi.fn();
  const stop = clock.onClockJump(listener);
  vi.setSystemTime(NOON + HOUR);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(listener.mock.calls).toEqual([[HOUR]]);
  stop();
  expect(vi.getTimerCount()).toBe(timersBefore);
});

test('a zone is handed over once, and only to a frame that the app owns', async () => {
  const frame = frameState({ owner: false });
  const { clock } = await startApp(frame);
  expect(await clock.fixDeviceTz('Asia/Tokyo')).toBeNull();
  frame.owner = true;
  expect(await clock.fixDeviceTz('UTC')).toBe('same');
  expect(await clock.fixDeviceTz('Asia/Tokyo')).toBe('ok');
  expect(await clock.fixDeviceTz('Asia/Tokyo')).toBeNull();
  frame.failing = ['setTimeZone'];
  expect(await clock.fixDeviceTz('Europe/Oslo')).toBe('failed: setTimeZone failed');
});

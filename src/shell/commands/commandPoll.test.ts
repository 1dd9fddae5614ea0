import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createStore } from 'zustand/vanilla';
import { memoryTextFiles } from '../../../test/devices/node/textFiles';
import { createBookmark, RESTART_MS } from './bookmark';
import { createCommandPoll } from './commandPoll';
import type { CommandsAnswer, DeviceCommand } from './records';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const say = (id: number): DeviceCommand => ({ id, kind: 'say', data: { text: `Line ${id}` } });

/** A poll whose requests stay open until the test ends them. */
function heldPoll(files = memoryTextFiles(), unsure = false) {
  const clock = { now: () => Date.now(), unsure: createStore(() => unsure) };
  const requests: { after: number | null; end(answer: unknown): void }[] = [];
  const poll = createCommandPoll(
    (after) =>
      new Promise<CommandsAnswer>((resolve, reject) => {
        const end = (answer: unknown) =>
          answer instanceof Error ? reject(answer) : resolve(answer as CommandsAnswer);
        requests.push({ after, end });
      }),
    createBookmark(files, clock),
  );
  const start = async (run: (command: DeviceCommand) => void) => {
    const stop = poll.start(run);
    await vi.advanceTimersByTimeAsync(0);
    return stop;
  };
  const answer = async (body: unknown, request = requests.at(-1)) => {
    request?.end(body);
    await vi.advanceTimersByTimeAsync(0);
  };
  return { start, forget: poll.forget, requests, answer, cursors: () => requests.map(({ after }) => after) };
}

test.each([
  ['a quick empty answer', 300, { commands: [], last: 41 }, 2000, 41],
  ['an empty answer that was waited for', 2000, { commands: [], last: 41 }, 0, 41],
  ['commands beyond `last`', 300, { commands: [say(44), say(43)], last: 41 }, 0, 44],
  ['an answer without `last`', 300, { commands: [say(7)] }, 0, 7],
  ['a malformed answer', 300, { last: 41 }, 5000, null],
  ['a failure', 300, new Error('offline'), 5000, null],
])('after %s the poll goes on in time', async (_, took, body, delay, cursor) => {
  const { start, answer, cursors } = heldPoll();
  await start(() => {});
  await vi.advanceTimersByTimeAsync(took);
  await answer(body);
  if (delay > 0) {
    await vi.advanceTimersByTimeAsync(delay - 1);
    expect(cursors()).toEqual([null]);
  }
  await vi.advanceTimersByTimeAsync(1);
  expect(cursors()).toEqual([null, cursor]);
});

test('a command that fails is skipped, and not run again', async () => {
  const { start, answer, cursors } = heldPoll();
  const ran: number[] = [];
  await start(({ id }) => {
    if (id === 2) throw new Error('refused');
    ran.push(id);
  });
  await answer({ commands: [say(1), say(2), null, say(3)], last: 3 });
  await vi.advanceTimersByTimeAsync(1);
  expect(ran).toEqual([1, 3]);
  expect(cursors()).toEqual([null, 3]);
});

test('a quick restart keeps the cursor and leaves one poll running', async () => {
  const { start, forget, requests, answer, cursors } = heldPoll();
  const run = vi.fn();
  const stop = await start(run);
  await answer({ commands: [], last: 5 });
  await vi.advanceTimersByTimeAsync(2000);
  stop();
  const stopAgain = await start(run);

  await answer({ commands: [say(6)], last: 6 }, requests[1]);
  await answer({ commands: [say(6)], last: 6 }, requests[2]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(run).toHaveBeenCalledOnce();
  expect(cursors()).toEqual([null, 5, 5, 6]);

  await answer({ commands: [], last: 6 });
  stopAgain();
  expect(vi.getTimerCount()).toBe(0);
  forget();
  await start(run);
  expect(cursors().at(-1)).toBeNull();
});

test.each([
  ['at once', 0, false, 5],
  ['after a long time off', RESTART_MS, false, null],
  ['not knowing the time', 0, true, null],
])('what a restart goes on from: %s', async (_, off, unsure, cursor) => {
  const files = memoryTextFiles();
  const before = heldPoll(files);
  const stop = await before.start(() => {});
  await before.answer({ commands: [say(5)], last: 5 });
  stop();

  await vi.advanceTimersByTimeAsync(off);
  const after = heldPoll(files, unsure);
  await after.start(() => {});
  expect(after.cursors()).toEqual([cursor]);
});

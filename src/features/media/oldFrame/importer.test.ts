import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiError } from '@/foundation/server/errors';
import { memoryTextFiles } from '../../../../test/devices/node/textFiles';
import type { ImportServer } from './calls';
import { createImporter } from './importer';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A frame whose old app holds these files, and a server that refuses uploads with the statuses in `refusals`. */
function frameWith(...names: string[]) {
  const world = {
    names,
    status: 'ok',
    refusals: [] as number[],
    stored: new Set<string>(),
    tries: [] as [name: string, at: number][],
    checks: [] as number[],
    open: false,
  };
  const record = async () => ({ import: { album: 'Old', open: world.open } });
  const server: ImportServer = {
    info: record,
    start() {
      world.open = true;
      return record();
    },
    async check(md5s) {
      world.checks.push(md5s.length);
      return { have: md5s.filter((md5) => world.stored.has(md5)), limits: { photoMB: 1, videoMB: 1 } };
    },
    async upload({ rel }) {
      world.tries.push([rel, Date.now()]);
      const status = world.refusals.shift() ?? 200;
      if (status !== 200) throw new ApiError(status, status === 413 ? 'The space is full.' : 'No.');
      world.stored.add(rel);
      return {};
    },
    close: async () => (world.open = false),
  };
  const files = memoryTextFiles();
  const oldFramePhotos = async () => ({
    status: world.status,
    files: world.names.map((rel) => ({ rel, uri: rel, md5: rel, size: 1, mtime: 0 })),
  });
  const boot = () =>
    createImporter({ frame: { oldFramePhotos }, server, files, askForStorage: async () => {} });
  return { world, boot, importer: boot() };
}

async function runToItsEnd(
  importer: ReturnType<typeof createImporter>,
  how: 'startOld' | 'resumeOld' | 'resumeIfOpen',
) {
  await importer[how]();
  await vi.runAllTimersAsync();
  return importer.state.getState();
}

test('refused files are never sent again, and count only while they are still listed', async () => {
  const { world, boot, importer } = frameWith('a.jpg', 'b.jpg', 'c.mp4', 'd.jpg', 'notes.txt');
  world.refusals = [200, 415, 415, 400];
  const first = await runToItsEnd(importer, 'startOld');
  expect(first).toMatchObject({
    phase: 'done',
    open: false,
    files: 4,
    todo: 4,
    sent: 1,
    videos: 1,
    failed: 2,
  });
  expect(world.open).toBe(false);

  world.names = ['a.jpg', 'b.jpg'];
  const second = await runToItsEnd(boot(), 'startOld');
  expect(second).toMatchObject({ phase: 'done', todo: 0, already: 1, videos: 0, failed: 1 });
  expect(world.tries).toHaveLength(4);
});

test('the retry count carries past a refused file, and the sixth failure pauses until the next start', async () => {
  const { world, boot, importer } = frameWith('a.jpg', 'b.jpg');
  world.refusals = [0, 503, 400, 0, 0, 429, 0];
  const started = Date.now();
  expect(await runToItsEnd(importer, 'startOld')).toMatchObject({
    phase: 'paused',
    msg: 'Hobri can’t be reached. Tap Go on to try again.',
  });
  expect(world.tries.map(([, at]) => (at - started) / 1000)).toEqual([0, 30, 90, 90.8, 180.8, 300.8, 450.8]);
  expect(await runToItsEnd(boot(), 'resumeIfOpen')).toMatchObject({ phase: 'done', sent: 1, failed: 1 });
});

test.each([
  [413, { phase: 'paused', open: true, msg: 'The space is full.' }],
  [409, { phase: 'stopped', open: false, msg: 'It was stopped. A grown-up can start it again.' }],
])('a refusal with %i ends the run', async (status, ending) => {
  const { world, importer } = frameWith('a.jpg', 'b.jpg');
  world.refusals = [status];
  expect(await runToItsEnd(importer, 'startOld')).toMatchObject(ending);
  expect(world.tries).toHaveLength(1);
});

test('a pause takes hold before the next file and outlasts a restart', async () => {
  const { world, boot, importer } = frameWith('a.jpg', 'b.jpg');
  await importer.startOld();
  await vi.advanceTimersByTimeAsync(100);
  await importer.pauseOld();
  expect(importer.state.getState()).toMatchObject({ phase: 'running', msg: 'Pausing after this one…' });
  await vi.runAllTimersAsync();
  expect(importer.state.getState()).toMatchObject({ phase: 'paused', msg: null });

  const restarted = boot();
  expect(await runToItsEnd(restarted, 'resumeIfOpen')).toMatchObject({ phase: 'idle', open: true });
  expect(await runToItsEnd(restarted, 'resumeOld')).toMatchObject({ phase: 'done', sent: 1, already: 1 });
  expect(world.tries).toHaveLength(2);
});

test('a start right after a stop makes one run, and a household that leaves takes its run along', async () => {
  const { world, importer } = frameWith('a.jpg', 'b.jpg', 'c.jpg');
  await importer.startOld();
  await vi.advanceTimersByTimeAsync(100);
  await importer.stopOld();
  expect(importer.state.getState().phase).toBe('stopped');
  await importer.startOld();
  await vi.advanceTimersByTimeAsync(750);
  expect(importer.state.getState()).toMatchObject({ phase: 'running', todo: 2, sent: 1 });

  importer.forget();
  await vi.runAllTimersAsync();
  expect(world.tries.map(([name]) => name)).toEqual(['a.jpg', 'b.jpg']);
  expect(importer.state.getState()).toMatchObject({ phase: 'idle', sent: 0 });
});

test.each([
  [0, [0]],
  [401, [400, 1]],
])('%i files are checked in requests of %j', async (count, sizes) => {
  const { world, importer } = frameWith(...Array.from({ length: count }, (_, i) => `${i}.jpg`));
  world.stored = new Set(world.names);
  expect(await runToItsEnd(importer, 'startOld')).toMatchObject({ phase: 'done', already: count });
  expect(world.checks).toEqual(sizes);
});

test('without leave to read the storage, the run says so', async () => {
  const { world, importer } = frameWith('a.jpg');
  world.status = 'permission';
  expect(await runToItsEnd(importer, 'startOld')).toMatchObject({
    phase: 'idle',
    msg: 'Hobri isn’t allowed to read the frame’s storage yet.',
  });
});

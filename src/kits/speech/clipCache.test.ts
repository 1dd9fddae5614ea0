import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pretendClipFolder } from '../../../test/native/clipFolder';
import { createClipCache } from './clipCache';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A clip's audio is its address. Downloads of "slow" have written their file, but end only at `finishSlow`. */
function setUp({ cap = 1000, status = 200, type = 'audio/wav' } = {}) {
  const folder = pretendClipFolder(
    async (url) => new Response(url, { status, headers: { 'x-voice': 'amy', 'content-type': type } }),
  );
  let finishSlow = () => {};
  const slow = new Promise<void>((resolve) => (finishSlow = resolve));
  const download: typeof folder.download = async (url, ...rest) => {
    const answer = await folder.download(url, ...rest);
    if (url.startsWith('slow')) await slow;
    return answer;
  };
  const cache = createClipCache({ ...folder, download }, cap);
  const fetch = (name: string, voice = 'amy') => cache.fetchClip(name, {}, name, voice);
  return { folder, cache, fetch, finishSlow };
}

test('a kept clip is found again after a restart, until its file disappears', async () => {
  const { folder, fetch } = setUp({ type: 'audio/mpeg' });
  expect(await fetch('one')).toEqual({ uri: 'file:one.mp3', kept: true });
  await vi.advanceTimersByTimeAsync(500);

  const restarted = createClipCache(folder);
  expect(await restarted.getClip('one')).toBe('file:one.mp3');
  folder.files.delete('one.mp3');
  expect(await restarted.getClip('one')).toBeNull();
  expect((await restarted.index()).clips).toEqual({});
});

test('neither a refusal nor a clip in another voice is kept', async () => {
  expect(await setUp({ status: 500 }).fetch('one')).toBeNull();
  const { cache, fetch } = setUp();
  expect(await fetch('one', 'ryan')).toEqual({ uri: 'file:tmp-0', kept: false });
  expect(await cache.getClip('one')).toBeNull();
});

test('past the cap, the clips used longest ago go', async () => {
  const { folder, cache, fetch } = setUp({ cap: 6 });
  await fetch('aaa');
  await fetch('bbb');
  vi.advanceTimersByTime(1);
  await cache.getClip('aaa');
  await fetch('c');
  expect([...folder.files.keys()]).toEqual(['aaa.wav', 'c.wav']);
});

test('however many downloads overlap, each clip keeps its own audio', async () => {
  const { folder, fetch, finishSlow } = setUp();
  const slowNames = ['slow1', 'slow2', 'slow3', 'slow4', 'slow5'];
  const running = slowNames.map((name) => fetch(name));
  await fetch('quick');
  finishSlow();
  await Promise.all(running);
  for (const name of [...slowNames, 'quick']) expect(folder.files.get(`${name}.wav`)).toBe(name);
});

test('a download that outlasts a clear is not kept', async () => {
  const { folder, cache, fetch, finishSlow } = setUp();
  const running = fetch('slow');
  await cache.clearClips();
  await vi.advanceTimersByTimeAsync(0);
  finishSlow();
  expect(await running).toBeNull();
  expect(folder.files.has('slow.wav')).toBe(false);
});

test.each(['{broken', 'null', '{}'])('the index file %s reads as empty', async (text) => {
  const { folder, cache } = setUp();
  folder.files.set('index.json', text);
  expect(await cache.index()).toEqual({ clips: {}, settings: null, prefetched: null });
});

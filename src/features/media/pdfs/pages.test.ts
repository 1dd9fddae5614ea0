import { expect, test, vi } from 'vitest';
import { documentName } from '@/native/documentName';
import { hostName, titleOfFile } from './names';
import { displayWidth, pagesInView, renderWidth } from './pageLayout';
import { createPageScheduler } from './pageScheduler';

/** A renderer that answers only when told to. Its images are named "{page}@{width}". */
function slowRenderer(count: number) {
  const waiting = new Map<string, { resolve: (image: string) => void; reject: (failure: Error) => void }>();
  const render = vi.fn(
    (page: number, width: number) =>
      new Promise<string>((resolve, reject) => void waiting.set(`${page}@${width}`, { resolve, reject })),
  );
  const released: string[] = [];
  const scheduler = createPageScheduler(count, {
    render,
    measure: async () => ({ width: 10, height: 15 }),
    release: (image) => released.push(image),
  });
  async function answer(image: string, failure?: string) {
    if (failure) waiting.get(image)?.reject(new Error(failure));
    else waiting.get(image)?.resolve(image);
    await new Promise(setImmediate);
    return scheduler.state.getState();
  }
  return { ...scheduler, answer, released, asked: () => render.mock.calls.map((call) => call.join('@')) };
}

test('each page is asked for once, with the one after it, and one that fails stops no other', async () => {
  const { show, asked, answer } = slowRenderer(4);
  for (const inView of [[], [0], [3]]) show(100, inView);
  expect(asked()).toEqual(['0@100', '1@100', '3@100']);
  await answer('0@100', 'Torn');
  expect(await answer('1@100')).toEqual({ images: { 1: '1@100' }, shapes: { 1: 1.5 }, error: 'Torn' });
});

test('the page where somebody stops is drawn next, before those that they flung past', async () => {
  const { show, asked, answer } = slowRenderer(100);
  for (let page = 0; page < 60; page++) show(100, [page]);
  expect(asked()).toHaveLength(4);
  await answer('0@100');
  expect(asked().at(-1)).toBe('59@100');
});

test('after a zoom the pages in view are drawn again, and a late image of the old width never wins', async () => {
  const { show, asked, answer, released, clear } = slowRenderer(9);
  show(100, [4]);
  await answer('5@100');
  show(200, [4]);
  expect(asked().slice(2)).toEqual(['4@200', '5@200']);
  await answer('4@200');
  expect((await answer('4@100')).images).toEqual({ 4: '4@200' });

  clear();
  await answer('5@200');
  expect(released).toEqual(['5@100', '4@100', '4@200', '5@200']);
});

test('a page is in view from a twentieth on, and is drawn no sharper or wider than is of use', () => {
  expect([pagesInView([100, 100, 100], 95, 228), pagesInView([100, 100, 100], 96, 229)]).toEqual([
    [0, 1],
    [1, 2],
  ]);
  expect([renderWidth(displayWidth(390, 1), 3), renderWidth(displayWidth(1920, 2), 2)]).toEqual([537, 2400]);
});

test.each([
  ['content://docs/document/primary%3AManuals%2FOven.PDF', 'Manuals/Oven'],
  ['content://docs/document/primary%3A.pdf', 'PDF'],
])('the document %s is called %s', (address, title) => {
  expect(titleOfFile(documentName(address))).toBe(title);
});

test('a link shows its host', () => {
  expect(['https://me:x@Docs.example.com:8443/a.pdf', 'no address'].map(hostName)).toEqual([
    'docs.example.com',
    '',
  ]);
});

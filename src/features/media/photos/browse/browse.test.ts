import { expect, test } from 'vitest';
import type { PickedFile } from '@/native/picturePicker.types';
import { MB } from '../library';
import { addFiles } from './adding';
import { gridFor } from './grid';
import { viewedNow } from './viewed';

test.each([
  [400, 3, 117],
  [600, 4, 136],
  [1024, 6, 148],
])('a window %i wide has %i columns of %i', (width, columns, side) => {
  expect(gridFor(width)).toEqual({ columns, side });
});

test('files go one by one; each kind of refusal gets a line, and a full space ends the round', async () => {
  const discarded: string[] = [];
  const file = (name: string, size?: number) => ({
    name,
    size,
    content: { uri: name },
    discard: () => discarded.push(name),
  });
  const refusals: Record<string, string> = {
    text: 'No picture.',
    list: 'No picture.',
    last: 'Your space is full.',
  };
  const sent: string[] = [];
  const progress: string[] = [];
  async function send(content: PickedFile['content']) {
    const name = 'uri' in content ? content.uri : '';
    sent.push(name);
    if (refusals[name]) throw new Error(refusals[name]);
  }

  const files = [
    file('exact', 9 * MB),
    file('huge', 9 * MB + 1),
    file('text'),
    file('unsized'),
    file('list'),
    file('last'),
    file('never'),
  ];
  const limits = { photoMB: 2, videoMB: 9, videoSecs: 60 };
  expect(await addFiles(files, { limits, send, onProgress: (text) => progress.push(text) })).toEqual({
    added: 2,
    failures: [
      'huge: That file is too big (most 9 MB).',
      'text and list: No picture.',
      'last and never: Your space is full.',
    ],
  });
  expect(sent).toEqual(['exact', 'text', 'unsized', 'list', 'last']);
  expect(discarded).toEqual(files.map(({ name }) => name));
  expect([progress[0], progress.at(-1)]).toEqual(['Adding 1 of 7…', 'Adding 6 of 7…']);
});

test.each([
  ['xabc', { id: 'b', i: 2 }],
  ['ac', { id: 'c', i: 1 }],
  ['a', null],
])('when abc becomes %j, the viewer, which shows b, has %j', (ids, viewed) => {
  expect(
    viewedNow(
      [...ids].map((id) => ({ id })),
      { id: 'b', i: 1 },
    ),
  ).toEqual(viewed);
});

import { expect, test } from 'vitest';
import { filePath, gb, sharedPhotos } from './library';

test.each([
  [{ id: 'p', kind: 'photo' }, 'full', '/v1/photos/p/full'],
  [{ id: 'v', kind: 'video' }, 'thumb', '/v1/photos/v/video'],
  [{ id: 's', kind: 'photo', from: 'f' }, 'full', '/v1/photos/shared/s/view'],
  [{ id: 's', kind: 'photo', from: 'f' }, 'thumb', '/v1/photos/shared/s/thumb'],
  [{ id: '../me', kind: 'photo' }, 'view', '/v1/photos/..%2Fme/view'],
] as const)('%j at size %s is %s', (photo, size, address) => {
  expect(filePath(photo, size)).toBe(address);
});

test('sizes for people', () => {
  expect([0, 999_999_999, 1e9, 2.5e9].map(gb)).toEqual(['0.1 MB', '1000.0 MB', '1.0 GB', '2.5 GB']);
});

test('shared photos carry their family’s name and can’t be changed', () => {
  const row = (from: string) => ({
    id: from,
    caption: '',
    width: 4,
    height: 3,
    at: '2026-01-01T00:00:00Z',
    from,
  });
  const list = { families: [{ id: 'a', name: 'Okafor', count: 1 }], photos: [row('a'), row('gone')] };
  expect(sharedPhotos(list)).toMatchObject([
    { fromName: 'Okafor', canChange: false },
    { fromName: 'another family' },
  ]);
  expect(sharedPhotos(list, (family) => family === 'gone')).toMatchObject([{ id: 'gone' }]);
});

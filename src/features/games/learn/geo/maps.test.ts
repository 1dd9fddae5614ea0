import { expect, test } from 'vitest';
import { isInside, ringsOf, type Point } from '../../../../../scripts/outlines';
import { FLAGS } from './flags';
import { mapSize, partsOf, US, US_C, WORLD, WORLD_C } from './maps';
import { ANCHOR_OF, CONT_C, CONTINENT_OF, OCEAN_C } from './places';

const placesAt = (shapes: Record<string, string>, point: readonly number[] = []) =>
  Object.entries(shapes).flatMap(([key, path]) => (isInside(point as Point, ringsOf(path)) ? key : []));

test.each([
  ['state', US, US_C, 51, [960, 600]],
  ['country', WORLD, WORLD_C, 175, [1000, 476]],
] as const)(
  'every %s lies in the view box, with its dot in it and in no other',
  (_, shapes, dots, count, [width, height]) => {
    expect(Object.keys(shapes)).toHaveLength(count);
    for (const [key, path] of Object.entries(shapes)) {
      expect(placesAt(shapes, dots[key])).toEqual([key]);
      const outside = ringsOf(path)
        .flat()
        .filter(([x, y]) => x < 0 || y < 0 || x > width || y > height);
      expect(outside).toEqual([]);
    }
  },
);

test('a continent’s dot lies in its anchor country, and an ocean’s in none', () => {
  for (const [continent, country] of Object.entries(ANCHOR_OF))
    expect(placesAt(WORLD, CONT_C[continent])).toEqual([country]);
  for (const point of Object.values(OCEAN_C)) expect(placesAt(WORLD, point)).toEqual([]);
});

test('every country has a continent, and every flag a country', () => {
  expect(Object.keys(CONTINENT_OF)).toEqual(Object.keys(WORLD));
  expect(Object.keys(FLAGS).filter((key) => WORLD[key])).toHaveLength(45);
});

test('the shapes of a place', () => {
  expect(partsOf('cont', 'eu')).toContain('RU');
  expect([
    partsOf('cont', 'an'),
    partsOf('us', 'CA'),
    partsOf('world', 'TX'),
    partsOf('ocean', 'pacific'),
    partsOf('us', ''),
  ]).toEqual([['AQ'], ['CA'], [], [], []]);
});

test.each([
  ['us', 1280, 800, 816, 510, 13],
  ['world', 1280, 800, 960, 457, 12],
  ['ocean', 1280, 800, 960, 457, 16.8],
  ['us', 400, 800, 368, 230, 29],
  ['world', 800, 400, 630, 300, 17],
  ['us', 1920, 1080, 880, 550, 13],
])('the %s map in a window of %i × %i', (map, windowWidth, windowHeight, width, height, dot) => {
  expect(mapSize(map, { width: windowWidth, height: windowHeight })).toMatchObject({
    width,
    height,
    dot: expect.closeTo(dot),
  });
});

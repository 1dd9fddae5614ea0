import { expect, test } from 'vitest';
import { svgPathToPdf } from '../export/svgPathToPdf';
import { boundsOf } from '../kit/points';
import { LESSON_H, LESSON_W } from './guides';
import { guidesOf, lessonAt, LESSONS } from './lessons';

test('the lessons have their steps, each with its guides', () => {
  const shapes = LESSONS.map(
    ({ name, steps }) => `${name} ${steps.map(([, guides]) => guides.length).join('')}`,
  );
  expect(shapes.join(', ')).toBe(
    'Smiley 1212, Face 1242111, Cat 122124, Dog 122112, House 11132, Flower 1512, Fish 11125, Sun 183, ' +
      'Car 11242, Rocket 1122, Butterfly 12224, Star 11111',
  );
});

test.each(LESSONS)('$name fits its paper, and its instructions their panel', ({ steps }) => {
  const numbers = svgPathToPdf(guidesOf(steps).join('')).match(/-?[\d.]+/g) ?? [];
  const { left, top, right, bottom } = boundsOf(numbers.map(Number));
  expect(Math.min(left, top, LESSON_W - right, LESSON_H - bottom)).toBeGreaterThan(0);
  expect(steps.filter(([words]) => words.length < 12 || words.length > 57)).toEqual([]);
});

test('an address that names no lesson opens the first', () => {
  expect(lessonAt('7').name).toBe('Sun');
  for (const n of [undefined, 'length', '-1', '12', '2.5']) expect(lessonAt(n).name).toBe('Smiley');
});

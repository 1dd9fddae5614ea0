import { expect, test } from 'vitest';
import { arc } from '../kit/geometry';
import { L } from '../writing/strokes';
import { recognise } from './recognise';

const around = (w: number, h: number) => L([0, 0], [w, 0], [w, h], [0, h], [0, 4]);

test.each([
  ['a nearly straight stroke', L([10, 10], [60, 16], [110, 10]), { k: 'line', p: [10, 10, 110, 10] }],
  ['four sides', around(200, 100), { k: 'rect', p: [0, 0, 200, 100] }],
  ['an oval', arc(100, 50, 100, 50, 0, 350, 35), { k: 'circle', p: [0, 0, 200, 100] }],
  ['four points', arc(0, 0, 900, 900, 0, 10, 3), undefined],
  ['a short dash', L([0, 0], [39, 0]), undefined],
  ['a thin loop', around(200, 20), undefined],
  ['a scribble up and down', L([0, 0], [0, 100], [0, 0], [0, 100], [0, 0]), undefined],
  ['a C', arc(100, 100, 100, 100, 45, 315, 30), undefined],
  ['a triangle', L([0, 200], [100, 0], [200, 200], [4, 200]), undefined],
])('tidying %s', (_, points, shape) => {
  expect(recognise(points.flat())).toEqual(shape);
});

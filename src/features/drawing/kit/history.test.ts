import { expect, test } from 'vitest';
import { range } from '@/foundation/range';
import { changed, redone, startedWith, undone } from './history';

test('a hundred steps can be undone and redone, and no more', () => {
  const drawn = range(150).reduce((steps, n) => changed(steps, n + 1), startedWith(0));
  const back = range(120).reduce(undone, drawn);
  expect(back.now).toBe(50);
  expect(range(120).reduce(redone, back)).toEqual(drawn);
});

test('a change after an undo leaves nothing to redo', () => {
  const steps = changed(undone(changed(startedWith('a'), 'b')), 'c');
  expect(redone(steps)).toBe(steps);
  expect(undone(steps).now).toBe('a');
});

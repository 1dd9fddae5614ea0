import { expect, test } from 'vitest';
import type { BoardItem } from '../records';
import { boxAround, boxFor } from './box';
import { noteLines, noteWidth } from './notes';

test.each([
  [1000, 600, 1200, 720],
  [600, 1000, 720, 1200],
  [2000, 100, 1200, 300],
  [0, 500, 1200, 750],
  [1280, 610, 1200, 572],
])('an area of %i by %i gets a board of %i by %i', (width, height, w, h) => {
  expect(boxFor(width, height)).toEqual({ w, h });
});

test.each<[string, BoardItem, number, number]>([
  ['a stroke well inside', { k: 'pen', c: '', w: 10, p: [5, 5, 300, 300] }, 1200, 720],
  ['a stroke beyond the right edge', { k: 'pen', c: '', w: 10, p: [5, 5, 1500, 400] }, 1519, 911],
  ['a note in the corner', { k: 'note', c: '', t: 'Hi', p: [1100, 600] }, 1433, 860],
  ['a stroke too far down for the area’s shape', { k: 'pen', c: '', w: 10, p: [5, 1481] }, 2000, 1500],
])('the board grows to hold %s', (_, item, w, h) => {
  expect(boxAround([item], 1000, 600, 1200)).toEqual({ w, h });
});

test.each([
  ['Buy milk and bread for the picnic tomorrow', ['Buy milk and', 'bread for the', 'picnic', 'tomorrow']],
  ['a Supercalifragilistic b', ['a', 'Supercalifragilistic', 'b']],
  ['top\n\nbottom', ['top', '', 'bottom']],
  ['1\n2\n3\n4\n5\n6\n7\n8\n9', ['1', '2', '3', '4', '5', '6', '7', '8']],
])('the note %j wraps', (text, lines) => {
  expect(noteLines(text, noteWidth(1200))).toEqual(lines);
});

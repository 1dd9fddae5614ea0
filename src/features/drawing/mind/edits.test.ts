import { expect, test } from 'vitest';
import { bubble, hit } from './bubbles';
import { colourAfter, MIND_COLORS, newMap, nextId, withLinkToggled, withNode, withoutNode } from './edits';

const node = (i: number, c = '') => ({ i, x: 600, y: 400, t: 'Idea', c });
const three = withNode(withNode(newMap(), node(1), 0), node(2), 1);

test.each([
  ['Big idea', ['Big idea'], 134.56, 53],
  ['a b', ['a b'], 85.28, 53],
  ['abcdefghijklmnopqrstuvwxy', ['abcdefghijklmnopqrs…'], 282.4, 53],
  ['🎈'.repeat(11), [`${'🎈'.repeat(9)}…`], 270.08, 53],
  [
    'one two  three four five six seven eight nine ten',
    ['one two three', 'four five six', 'seven eight nine'],
    233.12,
    107,
  ],
])('the bubble for "%s"', (t, lines, w, h) => {
  expect(bubble({ t })).toEqual({ lines, w: expect.closeTo(w), h });
});

test('the later bubble wins a touch, and a near miss counts', () => {
  expect([375, 343, 342].map((y) => hit(three.nodes, 600, y)?.i)).toEqual([2, 0, undefined]);
});

test('a join is undone by joining again, from either end', () => {
  expect(withLinkToggled(three, 2, 0).links).toEqual([
    [0, 1],
    [1, 2],
    [2, 0],
  ]);
  expect(withLinkToggled(three, 1, 0).links).toEqual([[1, 2]]);
});

test('a removed bubble takes its lines along, and nothing joins to it afterwards', () => {
  const map = withoutNode(three, 1);
  expect(map.links).toEqual([]);
  expect(withLinkToggled(map, 1, 0)).toBe(map);
  expect(withNode(map, node(nextId(map)), 1)).toMatchObject({
    nodes: [{ i: 0 }, { i: 2 }, { i: 3 }],
    links: [],
  });
});

test('a new bubble takes the colour after its parent’s', () => {
  const parents = [undefined, node(0, MIND_COLORS[1]), node(0, MIND_COLORS[5]), node(0, '#123456')];
  expect(parents.map(colourAfter)).toEqual([1, 2, 0, 0].map((n) => MIND_COLORS[n]));
});

import { expect, test } from 'vitest';
import { overSeeds } from '../../../../../test/seeds';
import { makeTwins, panelScale } from './differences';
import { makeHiddenPicture } from './hiddenPicture';
import { FIND_SETS, PICTURE_SETS, SAME_TURNED } from './pictureSets';
import { firstHit, transformOf, type Item } from './scatter';

test('no emoji stands twice in a set, or a target could have a twin', () => {
  const sets = [...Object.values(PICTURE_SETS), ...Object.values(FIND_SETS)];
  expect(sets.map((set) => new Set(set).size)).toEqual([58, 57, 56, 60, 59, 56]);
});

/** How far a symmetric emoji leans as it is drawn. */
function leanOf(item: Item): number {
  return transformOf(item).reduceRight(
    (lean, step) => ('rotate' in step ? lean + parseFloat(step.rotate) : lean * step.scaleX),
    0,
  );
}

function canBeToldApart(one: Item, another: Item): boolean {
  if (one.e !== another.e || one.s !== another.s || one.gone !== another.gone) return true;
  return !SAME_TURNED.has(one.e) && Math.abs(leanOf(one) - leanOf(another)) > 20;
}

test.each([
  ['easy', 24],
  ['hard', 40],
])('%s twins differ in exactly the five places that count', (mode, count) => {
  for (const { left, right, diffs } of overSeeds(200, (random) => makeTwins(mode, random))) {
    const changed = left.filter((item, i) => canBeToldApart(item, right[i] as Item));
    expect(left).toHaveLength(count);
    expect(new Set(changed.map(({ x }) => x))).toEqual(new Set(diffs.map(({ x }) => x)));
    expect(changed).toHaveLength(5);
  }
});

test('the panels share a wide row, and never grow', () => {
  expect([0, 285, 700, 1000, 1300].map(panelScale)).toEqual([1, 0.5, 1, 494 / 570, 1]);
});

test.each([
  ['easy', 390, { height: 449, count: 42, smallest: 22, largest: 33 }],
  ['hard', 390, { height: 449, count: 91, smallest: 22, largest: 25.3 }],
  ['hard', 1400, { height: 507, count: 130, smallest: 30, largest: 46 }],
])('%s find-it in %i px hides each target once, inside the picture', (mode, room, wanted) => {
  for (const picture of overSeeds(20, (random) => makeHiddenPicture(mode, 'food', room, random))) {
    const { spots, targets, width, height } = picture;
    expect([height, spots.length]).toEqual([wanted.height, wanted.count]);
    expect(targets.map(({ e }) => spots.filter((spot) => spot.e === e).length)).toEqual([1, 1, 1, 1, 1]);
    expect(spots.filter(({ s }) => s < wanted.smallest || s > wanted.largest)).toEqual([]);
    expect(spots.filter(({ x, y, s }) => Math.min(x, y, width - x, height - y) < s / 2 - 0.01)).toEqual([]);
  }
});

test('where circles overlap, a tap finds the earliest that is left', () => {
  const circles = [0, 5].map((x) => ({ x, y: 0, r: 10 }));
  expect([[], [0], [0, 1]].map((found) => firstHit(circles, found, { x: 4, y: 0 }))).toEqual([0, 1, -1]);
});

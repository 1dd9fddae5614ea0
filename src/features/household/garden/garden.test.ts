import { expect, test } from 'vitest';
import { byBed } from './beds';
import { kindLabel, plantedLine, rainText, statusLine } from './words';

test('rain shows from a hundredth of an inch', () => {
  expect([0.009, 0.01, 1.5].map(rainText)).toEqual(['', '💧0.01"', '💧1.50"']);
});

test.each([
  ['growing', '2026-05-13', 'Ready to pick!'],
  ['growing', '2026-05-14', 'Ready about May 14'],
  ['growing', null, ''],
  ['done', '2026-05-13', 'Done for the season'],
] as const)('on 13 May, a %s planting ready on %s reads "%s"', (status, ready, line) => {
  expect(statusLine({ status, ready }, '2026-05-13')).toBe(line);
});

test('a single plant is not counted', () => {
  expect(plantedLine({ how: 'plant', planted: '2026-05-03', count: 1 })).toBe('Planted May 3');
  expect(plantedLine({ how: 'sow', planted: '2026-05-03', count: 2 })).toBe('Sown May 3 · 2');
});

test('beds come in the order of their first planting, "No bed" among them', () => {
  const groups = byBed(['Pots', '', 'Fence', 'Pots', ''].map((bed) => ({ bed })));
  expect(groups.map(([bed, plants]) => `${bed} ${plants.length}`)).toEqual(['Pots 2', 'No bed 2', 'Fence 1']);
});

test('a kind of log line that the app doesn’t know shows as it comes', () => {
  expect(['fed', 'pruned', 'constructor'].map(kindLabel)).toEqual(['🧪 Fed', 'pruned', 'constructor']);
});

import { expect, test, vi } from 'vitest';
import { canChangePlayers, kidsFirst, nextPlayers, playersLine, splitAtNames, togglePlayer } from './choice';
import { oncePerIdleStretch, pickFirst, stillGood } from './remembered';

// Each letter is a person; K is the kid whose turn it is.
test.each([
  ['kid', 1, 1, 'K', 'B', 'K'],
  ['kid', 1, 3, 'KB', 'K', 'KB'],
  ['kid', 1, 3, 'KB', 'B', 'K'],
  ['kid', 2, 2, 'KB', 'B', 'KB'],
  ['kid', 1, 3, 'KBC', 'D', 'KCD'],
  ['grownup', 1, 2, 'AB', 'C', 'BC'],
  ['grownup', 1, 1, 'A', 'B', 'B'],
  ['device', 2, 6, 'A', 'A', ''],
  ['device', 1, 6, 'B', 'A', 'BA'],
] as const)('a %s, for %i to %i players, with %s taps %s: "%s"', (role, min, max, before, id, after) => {
  const me = role === 'kid' ? 'K' : null;
  expect(togglePlayer({ role, me, min, max, value: [...before], id }).join('')).toBe(after);
});

test.each([
  ['device', 'A', 'A', true],
  ['kid', 'A', 'K', true],
  ['kid', 'K', 'K', false],
  ['kid', 'AB', 'KB', true],
  ['kid', 'AK', 'KA', false],
] as const)('in a %s’s turn, the game of %s is followed by one of %s', (role, players, next, changes) => {
  const info = { role, me: role === 'kid' ? 'K' : null };
  expect(nextPlayers(info, [...players]).join('')).toBe(next);
  expect([canChangePlayers(info, 1, [...players]), canChangePlayers(info, 2, [...players])]).toEqual([
    changes,
    true,
  ]);
});

test.each([
  ['', true, 'Nobody is playing'],
  ['A', true, 'A vs 🤖'],
  ['A', undefined, 'A is playing'],
  ['AB', undefined, 'A vs B'],
  ['AB', true, 'A and B take turns'],
  ['ABC', undefined, 'A, B and C take turns'],
])('"%s" with versus %s reads "%s"', (names, versus, line) => {
  expect(playersLine([...names], versus)).toBe(line);
});

test('a name inside an earlier name is coloured in its own place', () => {
  const pieces = splitAtNames('Anna vs Ann', [{ name: 'Anna' }, { name: 'Ann' }]);
  expect(pieces.map(({ text, player }) => (player ? `<${text}>` : text)).join('')).toBe('<Anna> vs <Ann>');
});

test('a game starts with the remembered players who are still in the family, a kid’s with the kid', () => {
  const people = (['grownup', 'kid', 'kid'] as const).map((role, i) => ({ id: `p${i}`, name: '', role }));
  expect(kidsFirst(people).map((person) => person.id)).toEqual(['p1', 'p2', 'p0']);
  expect(pickFirst({ people, role: 'device' }, ['p2', 'gone', 'p0'])).toEqual(['p2', 'p0']);
  expect(pickFirst({ people, role: 'kid', me: 'p1' }, ['p2', 'p1'])).toEqual(['p1', 'p2']);
  expect(pickFirst({ people, role: 'grownup', me: 'p0' })).toEqual([]);
});

test('only a shared screen forgets, just after five minutes', () => {
  const entry = { ids: ['A'], at: 0 };
  expect([
    stillGood(entry, true, 300_000),
    stillGood(entry, true, 300_001),
    stillGood(entry, false, 1e9),
  ]).toEqual([true, false, true]);
});

test('the idle watch fires again only after a touch', () => {
  const onIdle = vi.fn();
  [299_999, 300_000, 310_000, 0, 300_000].forEach(oncePerIdleStretch(onIdle));
  expect(onIdle).toHaveBeenCalledTimes(2);
});

import { expect, test } from 'vitest';
import { cardsIn, dropCol, startsDrag, withCardIn } from './moves';
import type { BoardCard, Col } from './records';

test.each([
  ['todo', 149, 'todo'],
  ['todo', 450, 'done'],
  ['done', 2000, 'done'],
  ['done', -200, 'doing'],
  ['doing', -2000, 'todo'],
] as const)('a card in %s let go %i points over lands in %s', (from, dx, to) => {
  expect(dropCol(from, dx, 300)).toBe(to);
});

test('a wobble or a scroll is no drag', () => {
  expect([startsDrag(10, 0), startsDrag(30, -20), startsDrag(-31, 20)]).toEqual([false, false, true]);
});

test.each([
  ['doing', ['there', 'moved']],
  ['done', ['moved', 'there']],
] as const)('a card moved to %s stands as %j', (col, order) => {
  const card = (id: string, at: Col): BoardCard => ({
    id,
    person_id: 'p',
    title: id,
    note: '',
    due: null,
    col: at,
    sort: 0,
  });
  const { cards } = withCardIn(
    { people: [], cards: [card('moved', 'todo'), card('there', col)] },
    'moved',
    col,
  );
  expect(cardsIn(cards, col).map(({ id }) => id)).toEqual(order);
});

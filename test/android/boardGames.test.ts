import { beforeAll, expect, test } from '@jest/globals';
import { fireEvent, screen } from 'expo-router/testing-library';
import { open, pass, press, startApp } from './app';

beforeAll(async () => {
  await startApp('kitchen');
  // The players are remembered from one game to the next.
  await open('/games/play/ttt');
  await press('Nora');
  await press('Start!');
});

test.each([
  ['ttt', 'square 5', /^Your turn/],
  ['c4', 'column 1', /^Your turn/],
  ['checkers', 'red', /^Your turn/],
  ['reversi', 'you can go here', /^Your turn/],
  ['dots', 'draw a line', /^Your turn/],
  ['mancala', '4 seeds', /^Your turn/],
  ['battleship', 'water', /^The computer .* Your turn/],
  ['snakes', 'Roll!', /^[⚀-⚅]$/],
])('%s draws its board and takes a tap', async (key, cell, then) => {
  await open(`/games/play/${key}`);
  await press('Start!');
  const [first] = screen.getAllByRole('button', { name: cell, disabled: false });
  if (first) fireEvent.press(first);
  await pass(2000, 500);
  expect(screen.getByText(then)).toBeTruthy();
});

test('a chess lesson draws its board', async () => {
  await open('/games/learn/chess');
  await press('Ivy');
  await pass(1000);
  await press('Knight');
  expect(screen.getAllByRole('button', { name: 'you can go here' })).toHaveLength(8);
});

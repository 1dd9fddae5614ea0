import { beforeAll, expect, test } from '@jest/globals';
import { fireEvent, screen } from 'expo-router/testing-library';
import { open, pass, press, startApp } from './app';

beforeAll(async () => {
  await startApp('kitchen');
  // The players are remembered from one game to the next.
  await open('/games/play/maze');
  await press('Nora');
  await press('Start!');
});

async function start(key: string) {
  await open(`/games/play/${key}`);
  await press('Start!');
}

test.each([
  ['maze', /^Drag from the mouse/],
  ['diff', '0 of 5 found'],
  ['slide', '0 moves'],
  ['g2048', /^Score 0/],
  ['mines', '💣 5'],
  ['nonogram', /^Picture puzzle!/],
  ['wordsearch', 'Picture words · 0 of 4'],
  ['colormatch', 'Your turn!'],
  ['gofish', '🐟 Pond: 26 cards'],
])('%s draws its board', async (key, shown) => {
  await start(key);
  expect(screen.getByText(shown)).toBeTruthy();
});

test.each([
  ['sudoku', 'Hint', /^Sudoku!/],
  ['crossword', 'Hint', /^Picture crossword!/],
  ['tangram', 'Hint', /^Tangram!/],
  ['pattern', 'Hint', /^✋ Your board/],
  ['code', 'Hint', /^Level 1/],
  ['spell', '💡 1 hint', '💡 Hint used'],
  ['war', 'Flip! 🃏', /^\d+ and \d+\./],
])('%s draws its board and takes %s', async (key, name, shown) => {
  await start(key);
  await press(name);
  expect(screen.getByText(shown)).toBeTruthy();
});

test('find it draws its picture once the room is measured', async () => {
  await start('find');
  for (const view of screen.root.findAll(({ props }) => !!props.onLayout))
    fireEvent(view, 'layout', {
      persist() {},
      nativeEvent: { layout: { x: 0, y: 0, width: 360, height: 600 } },
    });
  await pass(100);
  expect(screen.getByLabelText('the picture')).toBeTruthy();
});

test('the breakfast race counts down and runs', async () => {
  await start('race');
  await pass(4000, 500);
  expect(screen.getAllByText('I’m done! 🙌')).toHaveLength(3);
});

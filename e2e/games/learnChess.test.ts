import type { Page } from '@playwright/test';
import { IVY } from '../../dev-server/demo';
import { passedBy } from '../../dev-server/routes/games/games';
import { at } from '../../test/chess';
import { button, group, heading, press, tapTwice, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { listenTo } from '../support/sound';
import { cellsOf, movePiece, squareOn, tap } from './boards';
import { expectBanner, takeTime } from './support';

const ROUTE = '/games/learn/chess';
const PRAISE_MS = 1700;

/** Squares of the rook's boards, which are six wide, as "row,column". */
async function slide(page: Page, squares: string) {
  for (const square of squares.split(' ')) {
    const [row = 0, column = 0] = square.split(',').map(Number);
    await tap(cellsOf(page, 'Lesson board').nth(row * 6 + column));
  }
}

test('Ivy learns the rook by ear, and gets its sticker', async ({ open, server, clock }) => {
  test.slow();
  const page = await open('kitchen', ROUTE);
  const sound = await listenTo(page);
  await press(page, 'Say it again');
  await sound.expectSaid(/Who is learning\?/);
  await look(page, 'chess-who');
  await press(page, IVY.name);
  await sound.expectSaid(/^Hi Ivy! Let’s learn chess/);

  await press(page, 'Rook');
  await sound.expectSaid(/^This is the rook/);
  await look(page, 'chess-meet');
  await slide(page, '0,0');
  await sound.expectSaid('Not there. Tap a glowing square.');
  await tapTwice(cellsOf(page, 'Lesson board').nth(2));
  await sound.expectSaid('Yes! Tap another glowing square.');
  await slide(page, '0,5 5,5');
  await sound.expectSaid('Great job!');
  takeTime(server);

  for (const [level, squares] of ['0,0', '0,0 0,5', '3,0 3,5 0,5', '5,4 1,4 1,1'].entries()) {
    await clock.pass(PRAISE_MS);
    await expect(page.getByRole('img', { name: `Level ${level + 2} of 5` })).toBeVisible();
    if (level === 2) {
      await slide(page, '4,0');
      await press(page, 'Start over');
      await expect(text(page, '👣 0')).toBeVisible();
    }
    if (level >= 2) await look(page, `chess-level-${level + 2}`);
    await slide(page, squares);
  }

  await expect(heading(page, '🎉 You learned the rook!')).toBeVisible();
  await expect(text(page, /^\+\d+ 🧠/)).toBeVisible();
  await sound.expectPlayed('yay');
  await sound.expectSaid(/Next: the bishop\./);
  await look(page, 'chess-sticker');
  expect(passedBy(server.demo, 'chesslearn', IVY.id)).toEqual(['rook']);

  await press(page, 'Pieces');
  await expect(button(page, 'Rook, learned')).toBeVisible();
  await sound.expectSaid(/You have 1 sticker\./);
  await look(page, 'chess-menu');
});

test('a real game warns of a red square, and a failed “Play again” keeps the banner', async ({
  open,
  server,
}) => {
  const page = await open('kid', ROUTE);
  const sound = await listenTo(page);
  await press(page, 'Play a real game');
  await sound.expectSaid(/You are white, at the bottom/);
  await expect(group(page, 'Chess board')).toBeVisible();
  takeTime(server);
  // The computer then always makes the first move on its list, which never guards the king.
  await page.evaluate('void (Math.random = () => 0)');

  for (const move of ['e2e4', 'd1h5', 'h5f7']) await movePiece(page, move);
  await expect(text(page, /^Careful! The king can take your queen there/)).toBeVisible();
  await look(page, 'chess-real-game');
  // With the bishop behind her, the queen is safe there.
  for (const move of ['f1c4', 'h5f7']) await movePiece(page, move);
  await expectBanner(page, 'Checkmate! You win! 🎉', '+3 points');
  await sound.expectSaid('Checkmate! You won, Nora! Amazing!');

  server.fail('POST /v1/games/play');
  await press(page, 'Play again');
  await expect(page.getByRole('alert')).toBeVisible();
  await expectBanner(page, 'Checkmate! You win! 🎉');
  await expect(group(page, 'Chess board')).toBeHidden();
  await press(page, 'Play again');
  await expect(squareOn(page, at('e2'))).toHaveAccessibleName('white pawn');
});

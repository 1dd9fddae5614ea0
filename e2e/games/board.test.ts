import type { Page } from '@playwright/test';
import { startBattleship } from '@/features/games/board/battleship/rules';
import { CELLS, WATER } from '@/features/games/board/battleship/sea';
import { checkersCpu } from '@/features/games/board/checkers/computer';
import { playCheckers, startCheckers } from '@/features/games/board/checkers/rules';
import { seeded } from '@/foundation/random';
import { at } from '../../test/chess';
import { button, group, press, tapTwice, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { listenTo } from '../support/sound';
import { cellsOf, movePiece, openCells, squareOn, tap } from './boards';
import { expectBanner, lastResult, startGame, takeTime } from './support';

const TWO_PLAYERS = ['👫 2 players', 'Theo'];
const LONGEST_PAUSE = 1000;

const isOver = (page: Page) => button(page, 'Play again').isVisible();

for (const { key, board, pick, lookAfter, banner } of [
  { key: 'ttt', board: 'Tic-tac-toe board', pick: ['🤖 Hard'], lookAfter: 2, banner: /^Computer wins!$/ },
  { key: 'c4', board: 'Connect Four board', pick: [], lookAfter: 3, banner: /wins?!/ },
  { key: 'reversi', board: 'Reversi board', pick: [], lookAfter: 8, banner: /wins? \d+ to \d+!/ },
  { key: 'mancala', board: 'Mancala board', pick: [], lookAfter: 3, banner: /wins? \d+ to \d+!/ },
  { key: 'dots', board: 'Dots and boxes', pick: [], lookAfter: 10, banner: /wins? \d+ to \d+!/ },
]) {
  test(`${key}: the first move on offer, against the computer, until the banner`, async ({
    open,
    server,
    clock,
  }) => {
    test.slow();
    const page = await open('kid', `/games/play/${key}`);
    await startGame(page, { pick, seed: 5 });
    const offered = openCells(page, board).first();

    for (let moves = 1; !(await isOver(page)); moves++) {
      if (await offered.isVisible()) await tap(offered);
      await clock.pass(LONGEST_PAUSE);
      if (moves === lookAfter) await look(page, `board-${key}`);
    }
    await expectBanner(page, banner);
    expect(lastResult(server)?.winner).toBeUndefined();
  });
}

test('connect four for two: a double tap drops one disc', async ({ open, server }) => {
  const page = await open('kid', '/games/play/c4');
  await startGame(page, { pick: TWO_PLAYERS });
  takeTime(server);
  await tapTwice(button(page, 'column 1'));
  await expect(text(page, 'Theo (yellow)’s turn')).toBeVisible();
  for (const column of [4, 2, 5, 1, 6, 2, 7]) await press(page, `column ${column}`);
  await expectBanner(page, 'Theo wins! 🎉', '+3 points');
  expect(lastResult(server)).toEqual({ result: 'win', winner: 1 });
});

test('chess for two: a stuck piece says so, a check is shown, and mate ends it', async ({ open, server }) => {
  const page = await open('kid', '/games/play/chess');
  const sound = await listenTo(page);
  await startGame(page, { pick: TWO_PLAYERS });
  const before = await group(page, 'Chess board').boundingBox();
  await tap(squareOn(page, at('a1')));
  await expect(text(page, 'That piece can’t move right now. Try another one.')).toBeVisible();
  await sound.expectSaid(/^That piece can’t move/);
  expect(await group(page, 'Chess board').boundingBox(), 'the board stays put').toEqual(before);

  for (const move of ['e2e4', 'f7f6', 'd1h5']) await movePiece(page, move);
  await expect(text(page, 'Theo’s turn (black)  check!')).toBeVisible();
  await tap(squareOn(page, at('a7')));
  await sound.expectSaid(/^Your king is in danger/);
  await look(page, 'board-chess');

  for (const move of ['g7g6', 'a2a3', 'h7h6', 'h5g6']) await movePiece(page, move);
  await expectBanner(page, 'Checkmate! Nora wins! 🎉');
  expect(lastResult(server)).toEqual({ result: 'win', winner: 0 });
});

test('checkers against the computer, with a chain of jumps', async ({ open, clock }) => {
  test.slow();
  const SEED = 1311;
  const draws = [seeded(SEED + 1), seeded(SEED)];
  const page = await open('kid', '/games/play/checkers');
  await startGame(page, { seed: SEED });
  const seen = { board: 'Checkers board' };

  for (let game = startCheckers(); !game.end;) {
    const move = checkersCpu(game, draws[game.turn]);
    if (game.turn === 1) await clock.pass(LONGEST_PAUSE);
    else if (!game.chain) await movePiece(page, move, seen);
    else {
      await expect(text(page, '(jump again, or tap the piece to stop)')).toBeVisible();
      await look(page, 'board-checkers');
      await tap(squareOn(page, move.to, seen));
    }
    const outcome = playCheckers(game, move);
    if (outcome.ok) game = outcome.s;
  }
  await expectBanner(page, 'You win! 🎉');
});

test('snakes and ladders: a drag selects no text, a double tap rolls once, and 100 wins', async ({
  open,
  clock,
}) => {
  const page = await open('kid', '/games/play/snakes');
  await startGame(page, { seed: 1003 });
  await look(page, 'board-snakes-start');
  await page.getByRole('img', { name: '🦖 on 0' }).hover();
  await page.mouse.down();
  await text(page, /turn: tap Roll!$/).hover();
  await page.mouse.up();
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
  await button(page, 'Roll!').dblclick();
  const roll = page.getByRole('button', { name: 'Roll!', disabled: false });

  while (!(await isOver(page))) {
    if (await roll.isVisible()) {
      await look(page, 'board-snakes');
      await roll.click();
    }
    await clock.pass(3 * LONGEST_PAUSE);
  }
  await expectBanner(page, '🦖 You win! 🎉');
});

test('battleship: the computer’s fleet shows only as it is sunk', async ({ open, clock }) => {
  const SEED = 2;
  const [, theirs] = startBattleship(seeded(SEED)).ship;
  const targets = CELLS.filter((cell) => theirs[cell] !== WATER);
  const page = await open('kid', '/games/play/battleship');
  await startGame(page, { seed: SEED });
  const sea = cellsOf(page, '🎯 Computer’s sea');
  const fills = await sea.evaluateAll((cells) => cells.map((cell) => getComputedStyle(cell).backgroundColor));
  expect(new Set(fills).size).toBe(1);
  await press(page, '🔀 Move my ships');

  await tap(sea.nth(theirs.indexOf(WATER)));
  await expect(sea.nth(theirs.indexOf(WATER))).toHaveAccessibleName('miss');
  await expect(button(page, '🔀 Move my ships')).toBeHidden();
  for (const [shots, cell] of targets.entries()) {
    await clock.pass(LONGEST_PAUSE);
    if (shots === 8) await look(page, 'board-battleship');
    await tap(sea.nth(cell));
  }
  await expectBanner(page, 'You sank the whole fleet! 🎉');
});

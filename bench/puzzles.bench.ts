import type { Page } from '@playwright/test';
import { unitsOf } from '../e2e/games/puzzles/support';
import { button, image, press } from '../e2e/support/find';
import { inApp, inputToPaint, medianOf } from './browser';
import { atMost, type Rows } from './harness';

const NEW_GAMES = 100;
const STROKES = 7;

function inGame(key: string, mode: string, measure: (page: Page) => Promise<number>): Promise<number> {
  return inApp({ who: 'kitchen', route: `/games/play/${key}` }, async (page) => {
    for (const name of [mode, 'Nora', 'Start!']) await press(page, name);
    await button(page, 'Say it again').waitFor();
    return measure(page);
  });
}

/** Each is timed from its first random number to the end of that script, so building its views counts too. */
async function slowestNewGame(page: Page): Promise<number> {
  const times = await page.evaluateHandle(() => {
    const taken: number[] = [];
    const random = Math.random;
    let timing = false;
    Math.random = () => {
      const began = performance.now();
      if (!timing) {
        queueMicrotask(() => {
          taken.push(performance.now() - began);
          timing = false;
        });
      }
      timing = true;
      return random();
    };
    return taken;
  });
  for (let game = 0; game < NEW_GAMES; game++) await press(page, '↺ New game');
  return times.evaluate((taken) => Math.max(...taken));
}

/** React hands an element new props whenever it is drawn again, also where they are the same. */
async function shapesRedrawnByDrag(page: Page): Promise<number> {
  const table = image(page, 'the shadow and the pieces');
  const onPage = await unitsOf(table, 19.5);
  const [piece, shadow] = [onPage({ x: 12.5, y: 6 }), onPage({ x: 5, y: 5 })];
  await page.mouse.move(piece.x, piece.y);
  await page.mouse.down();
  const redrawn = await table.evaluateHandle((view) => {
    const propsOf = (shape: Element) =>
      Object.entries(shape).find(([key]) => key.startsWith('__reactProps'))?.[1];
    const shapes = [...view.querySelectorAll('polygon')];
    const before = shapes.map(propsOf);
    return { count: () => shapes.filter((shape, i) => propsOf(shape) !== before[i]).length };
  });
  await page.mouse.move(shadow.x, shadow.y, { steps: 10 });
  // If nothing was redrawn, the drag missed, which must not pass as a good result.
  return (await redrawn.evaluate(({ count }) => count())) || Infinity;
}

/** One square is pressed, and the time runs from the move that sweeps the rest of its row. */
function strokeToPaint(page: Page): Promise<number> {
  return medianOf(STROKES, async (row) => {
    const onPage = await unitsOf(image(page, 'the picture'), 10);
    const [from, to] = [onPage({ x: 0.5, y: row + 0.5 }), onPage({ x: 9.5, y: row + 0.5 })];
    await page.mouse.move(from.x, from.y);
    await page.mouse.down();
    const ms = await inputToPaint(page, () => page.mouse.move(to.x, to.y), undefined, ['pointermove']);
    await page.mouse.up();
    return ms;
  });
}

export const rows: Rows = async () => [
  atMost(
    `The slowest of ${NEW_GAMES} new 9 × 9 sudokus`,
    await inGame('sudoku', '9 × 9', slowestNewGame),
    200,
    'ms',
  ),
  atMost(
    `The slowest of ${NEW_GAMES} hard robot levels`,
    await inGame('code', '🔥 Hard', slowestNewGame),
    200,
    'ms',
  ),
  atMost(
    'Shapes redrawn by a tangram drag',
    await inGame('tangram', '🔥 Hard', shapesRedrawnByDrag),
    1,
    'piece',
  ),
  atMost(
    'A stroke on the largest nonogram, to paint',
    await inGame('nonogram', '10 × 10', strokeToPaint),
    50,
    'ms',
  ),
];

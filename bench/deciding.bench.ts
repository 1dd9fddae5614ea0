import type { Page } from '@playwright/test';
import { MOM } from '../dev-server/demo';
import { linesOf, newLine } from '../dev-server/routes/dinner/shoppingLines';
import type { StandIn } from '../dev-server/standIn';
import { button, checkbox, dialog, press } from '../e2e/support/find';
import { untilSaved } from '../e2e/support/saved';
import { inApp, inputToPaint, medianOf } from './browser';
import { atMost, type Row, type Rows } from './harness';

const LINES = 300;
const PAINT_MS = 100;
const TURNS = 7;
const FOODS = ['apple', 'bread', 'fish', 'milk', 'rice', 'salt', 'pea', 'soap'];

declare global {
  /** For each of React's redraws, the number of the frame that it fell in. */
  var redraws: number[];
}

/** React reports every redraw to its developer tools, so this poses as them. */
function countRedraws() {
  let frame = 0;
  const count = () => requestAnimationFrame(() => (frame++, count()));
  count();
  globalThis.redraws = [];
  const hook = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: () => globalThis.redraws.push(frame),
  };
  Object.assign(globalThis, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
}

const takeRedraws = (page: Page) => page.evaluate(() => globalThis.redraws.splice(0));

async function spinRedraws(page: Page): Promise<Row> {
  await page.getByRole('img', { name: /^Wheel with/ }).waitFor();
  await page.waitForTimeout(1500);
  // A real pointer would also redraw the button, when it is hovered and left.
  const during = await button(page, 'Spin the wheel').evaluate(async (hub: HTMLElement) => {
    hub.click();
    await new Promise(requestAnimationFrame);
    const [spin] = document.getAnimations();
    if (!spin) throw new Error('The spin was not seen.');
    // Each draw leaves new props on a view's element.
    const propsOf = (view: Element): unknown =>
      Object.entries(view).find(([key]) => key.startsWith('__reactProps'))?.[1];
    const views = [...document.querySelectorAll('#root *')];
    const atStart = views.map(propsOf);
    if (!atStart.some(Boolean)) throw new Error('No view was seen.');
    let redrawn = 0;
    while (spin.playState === 'running') {
      redrawn = views.filter((view, i) => propsOf(view) !== atStart[i]).length;
      await new Promise(requestAnimationFrame);
    }
    return redrawn;
  });
  await dialog(page).waitFor();
  await page.keyboard.press('Escape');
  return atMost('Views redrawn during a spin of the wheel', during, 0, 'views');
}

async function scratchRedraws(page: Page): Promise<Row> {
  await press(page, 'Scratch-off');
  const silver = page.getByRole('img', { name: 'Scratch here' });
  await silver.hover({ position: { x: 20, y: 60 } });
  await page.mouse.down();
  await page.waitForTimeout(500);
  await takeRedraws(page);
  // A browser merges a real mouse's moves by itself, so several are sent by hand in each frame.
  await silver.evaluate(async (surface) => {
    const { x, y } = surface.getBoundingClientRect();
    for (let move = 0; move < 150; move++) {
      const at = { clientX: x + 20 + move * 3, clientY: y + 60, buttons: 1, bubbles: true };
      surface.dispatchEvent(new MouseEvent('mousemove', at));
      await new Promise((resolve) => (move % 5 === 4 ? requestAnimationFrame(resolve) : setTimeout(resolve)));
    }
  });
  const frames = await takeRedraws(page);
  if (frames.length < 10) throw new Error('The card was not scratched.');
  const most = Math.max(...frames.map((frame) => frames.filter((other) => other === frame).length));
  return atMost('Most redraws in one frame of a scratch', most, 1, 'redraws');
}

const lineName = (n: number) => `sort ${n} ${FOODS[Math.floor((n / LINES) * FOODS.length)]}`;

function seed({ demo }: StandIn) {
  const lines = Array.from({ length: LINES }, (_, n) => newLine(`2 lb ${lineName(n)}`, MOM.id));
  linesOf(demo).all.splice(0, Infinity, ...lines);
}

async function longList(page: Page, server: StandIn): Promise<Row[]> {
  // Every other line, since the place of a line that was just ticked ignores taps for a moment.
  const tick = (n: number) =>
    inputToPaint(
      page,
      () => checkbox(page, `Check off ${lineName(2 * n)}`).click(),
      `List (${LINES - n - 1})`,
    );

  await checkbox(page, `Check off ${lineName(0)}`).waitFor();
  const online = await medianOf(TURNS, async (n) => {
    await untilSaved(page);
    return tick(n);
  });
  await untilSaved(page);
  server.goDown();
  const offline = await medianOf(TURNS, async (n) => {
    await untilSaved(page);
    return tick(TURNS + n);
  });
  return [
    atMost(`Ticking one of ${LINES} shopping lines`, online, PAINT_MS, 'ms'),
    atMost(`Ticking one of ${LINES} shopping lines offline`, offline, PAINT_MS, 'ms'),
  ];
}

const before = (page: Page) => page.addInitScript(countRedraws);

export const rows: Rows = async () => [
  ...(await inApp({ who: 'kitchen', route: '/dinner', before }, async (page) => [
    await spinRedraws(page),
    await scratchRedraws(page),
  ])),
  ...(await inApp({ who: 'grownup', route: '/dinner/shopping', seed }, longList)),
];

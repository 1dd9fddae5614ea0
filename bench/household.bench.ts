import type { Page } from '@playwright/test';
import { iso } from '../dev-server/core/clock';
import { MOM } from '../dev-server/demo';
import { GROCERIES, listsOf, newItem } from '../dev-server/routes/household/lists';
import { notesOf } from '../dev-server/routes/household/notes';
import type { StandIn } from '../dev-server/standIn';
import { inApp, inputToPaint, medianOf } from './browser';
import { atMost, type Row, type Rows } from './harness';

const ITEMS = 500;
const PAINT_MS = 200;
const TICK_MS = 100;
const TURNS = 7;

function seed({ demo }: StandIn) {
  const { items } = listsOf(demo);
  items.remove(...items.live);
  for (let n = 0; n < ITEMS; n++) {
    const marks = n % 5 === 0 ? { due: demo.today(n % 9), tags: ['market'] } : {};
    const created_at = iso(demo.now() - n * 1000);
    items.add(newItem({ list_id: GROCERIES, text: `Thing ${n}`, created_at, created_by: MOM.id, ...marks }));
  }
}

async function longList(page: Page): Promise<Row[]> {
  const box = (n: number) => page.getByRole('checkbox', { name: `Thing ${n}`, exact: true });
  // Every other item, since one that has just slid under the pointer takes no tap.
  const tick = (n: number) => inputToPaint(page, () => box(2 * n).click(), `Groceries · ${ITEMS - n - 1}`);

  await page.getByPlaceholder('Add to Groceries…').click();
  const typing = await medianOf(TURNS, () => inputToPaint(page, () => page.keyboard.press('a')));
  return [
    atMost(`Typing above ${ITEMS} list items`, typing, PAINT_MS, 'ms'),
    atMost(`Ticking one of ${ITEMS} list items`, await medianOf(TURNS, tick), TICK_MS, 'ms'),
  ];
}

function manyNotes({ demo }: StandIn) {
  const { live } = notesOf(demo);
  const [sample] = live;
  for (let n = 0; sample && n < ITEMS; n++)
    notesOf(demo).add({ ...sample, id: `many-${n}`, text: `Note ${n}`, archived: false });
}

async function openNote(page: Page): Promise<Row> {
  const newest = page.getByRole('button', { name: `Note ${ITEMS - 1}` });
  const opened = await medianOf(TURNS, async () => {
    const ms = await inputToPaint(page, () => newest.click(), 'Pin to top');
    await page.getByRole('button', { name: 'Cancel' }).click();
    return ms;
  });
  return atMost(`Opening one of ${ITEMS} notes`, opened, PAINT_MS, 'ms');
}

/** Counts the cards, other than the dragged one, that React drew again: each draw leaves new props on the element. */
async function dragRedraws(page: Page): Promise<Row> {
  const dragged = page.getByRole('listitem').first();
  await dragged.hover();
  const box = await dragged.boundingBox();
  if (!box) throw new Error('The board is not shown.');
  const redrawn = await page.evaluateHandle(() => {
    const cards = [...document.querySelectorAll('[role=listitem]')];
    const propsOf = (card: Element): unknown =>
      Object.entries(card).find(([key]) => key.startsWith('__reactProps'))?.[1];
    const before = cards.map(propsOf);
    return () => cards.map((card, i) => propsOf(card) !== before[i]);
  });

  await page.mouse.down();
  await page.mouse.move(box.x + box.width * 1.5, box.y + box.height / 2, { steps: 20 });
  const [itself, ...others] = await redrawn.evaluate((read) => read());
  if (!itself) throw new Error('The card was not dragged.');
  return atMost('Other cards redrawn by a drag', others.filter(Boolean).length, 0, 'cards');
}

export const rows: Rows = async () => [
  ...(await inApp({ who: 'grownup', route: '/lists', seed }, longList)),
  await inApp({ who: 'grownup', route: '/notes', seed: manyNotes }, openNote),
  await inApp({ who: 'kitchen', route: '/board' }, dragRedraws),
];

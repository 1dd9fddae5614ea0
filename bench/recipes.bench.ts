import { stepTimes } from '@/features/dinner/cooking/stepTimes';
import { scaleLine } from '@/features/dinner/kit/amounts/scaleLine';
import { newRecipe, recipesOf } from '../dev-server/routes/dinner/recipeBook';
import type { StandIn } from '../dev-server/standIn';
import { button, field, text } from '../e2e/support/find';
import { inApp, inputToPaint, medianOf } from './browser';
import { atMost, reported, type Row, type Rows } from './harness';

const RECIPES = 1000;
const LIMIT_MS = 100;
const TURNS = 7;
const SHORT = 20_000;
const MOST_GROWTH = 15;

/** Every second recipe is a "Stew". */
function seed({ demo }: StandIn) {
  const book = recipesOf(demo);
  const samples = book.live;
  book.remove(...samples);
  for (let n = 0; n < RECIPES; n++) {
    const { ingredients, image, time } = samples[n % samples.length] ?? {};
    book.add(
      newRecipe(`Dish ${n} ${n % 2 ? 'Stew#' : 'Bake'}`, { ingredients, image, time, tags: ['quick'] }),
    );
  }
}

/** Each key halves the list, or brings the other half back. */
const searching = () =>
  inApp({ who: 'kitchen', route: '/dinner/recipes', seed }, async (page): Promise<Row[]> => {
    const box = field(page, 'Search recipes, ingredients, tags');
    const [half, all] = [`${RECIPES / 2} of ${RECIPES} dishes`, `${RECIPES} dishes`];

    async function key(shows?: string) {
      await box.fill('');
      await page.getByText(all, { exact: true }).waitFor();
      await page.evaluate(() => new Promise((idle) => requestIdleCallback(idle)));
      const ms = await inputToPaint(page, () => box.press('#'), shows);
      await text(page, half).waitFor();
      return ms;
    }
    return [
      atMost(
        `A key in the search among ${RECIPES} recipes, to paint`,
        await medianOf(TURNS, () => key()),
        LIMIT_MS,
        'ms',
      ),
      reported('The same, until the cards have followed', await medianOf(TURNS, () => key(half)), 'ms'),
    ];
  });

const scaling = () =>
  inApp({ who: 'kitchen', route: '/dinner/recipes/lasagna' }, async (page) => {
    const more = button(page, 'More servings');
    await more.click();
    const ms = await medianOf(TURNS, () => inputToPaint(page, () => more.click()));
    return atMost('A change of servings, tap to paint', ms, LIMIT_MS, 'ms');
  });

const HOSTILE: ((length: number) => string)[] = [
  (length) => '1'.repeat(length),
  (length) => `1${' '.repeat(length)}x`,
  (length) => '1 '.repeat(length / 2),
  (length) => `${'1'.repeat(length / 4)}${' '.repeat(length / 4)}`.repeat(2),
  (length) => `1 hour${' '.repeat(length)}x 5 min`,
];

/** How much dearer the worst of the hostile texts gets at ten times its length. */
function growth(name: string, work: (text: string) => unknown): Row {
  // The fastest run is the one that nothing else on the machine interrupted.
  function cost(hostile: string) {
    const runs = Array.from({ length: 60 }, () => {
      const start = performance.now();
      work(hostile);
      return performance.now() - start;
    });
    return Math.min(...runs);
  }
  const ratios = HOSTILE.map((make) => cost(make(10 * SHORT)) / cost(make(SHORT)));
  return atMost(`${name} on a hostile text ten times as long`, Math.max(...ratios), MOST_GROWTH, '×');
}

export const rows: Rows = async () => [
  growth('stepTimes', stepTimes),
  growth('scaleLine', (line) => scaleLine(line, 2, { tidy: true })),
  ...(await searching()),
  await scaling(),
];

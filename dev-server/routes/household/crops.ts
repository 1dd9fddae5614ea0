/*
 * Holds the planting table for the garden and turns it into calendar windows for one year. The
 * table speaks in weeks relative to a frost day, so the same rows serve any climate, and cropsFor
 * sets them against the two frost days it is given. It keeps no state and builds fresh objects on
 * each call. The list of jobs at the end stands apart from this and depends on no frost day.
 */
import type { CropWindow, GardenCrop, WindowKind } from '@/features/household/garden/records';
import { plusDays } from '@/foundation/clock/familyTime';

/** In weeks from the last spring frost; `fall` counts from the first fall frost. */
type Weeks = Partial<Record<WindowKind, [first: number, last: number]>>;
/**
 * Rows are matched by position when cropsFor takes them apart, so a new column has to be added
 * there in the same place. Spacing and days are both plain numbers, and the compiler won't notice
 * if they are swapped.
 */
type Row = [
  key: string,
  emoji: string,
  name: string,
  spacing: number,
  days: number,
  weeks: Weeks,
  tip: string,
];

// prettier-ignore
const CROPS: Row[] = [
  ['tomato', '🍅', 'Tomatoes', 24, 75, { start: [-8, -6], plant: [1, 4] }, 'Set them deep and stake them the same day.'],
  ['pepper', '🫑', 'Peppers', 18, 70, { start: [-10, -8], plant: [2, 5] }, 'Wait for warm nights.'],
  ['lettuce', '🥬', 'Lettuce', 8, 45, { sow: [-4, 2], fall: [-8, -5] }, 'Sow a short row every two weeks.'],
  ['peas', '🫛', 'Peas', 2, 60, { sow: [-6, -2], fall: [-11, -9] }, 'Give them something to climb.'],
  ['beans', '🫘', 'Green beans', 4, 55, { sow: [1, 9] }, 'The more you pick, the more they give.'],
  ['carrot', '🥕', 'Carrots', 2, 70, { sow: [-3, 4], fall: [-12, -10] }, 'Keep the soil damp until they sprout.'],
  ['radish', '🌱', 'Radishes', 2, 25, { sow: [-5, 1], fall: [-7, -4] }, 'Pull them small, before they turn woody.'],
  ['spinach', '🥬', 'Spinach', 4, 40, { sow: [-6, -2], fall: [-8, -5] }, 'It likes the cold and bolts in heat.'],
  ['kale', '🥬', 'Kale', 16, 55, { start: [-9, -7], plant: [-3, 0], fall: [-12, -9] }, 'A frost makes it sweeter.'],
  ['broccoli', '🥦', 'Broccoli', 18, 65, { start: [-9, -7], plant: [-3, 0] }, 'Leave the plant in for side shoots.'],
  ['cucumber', '🥒', 'Cucumbers', 12, 55, { start: [-3, -1], sow: [2, 6] }, 'Even watering keeps them from going bitter.'],
  ['zucchini', '🥒', 'Zucchini', 36, 50, { sow: [1, 6] }, 'Two plants feed a family.'],
  ['pumpkin', '🎃', 'Pumpkins', 48, 105, { sow: [2, 5] }, 'Slip a board under each fruit.'],
  ['corn', '🌽', 'Sweet corn', 10, 80, { sow: [1, 6] }, 'Sow a block, not one long row.'],
  ['potato', '🥔', 'Potatoes', 12, 90, { plant: [-3, 1] }, 'Heap soil over the stems as they grow.'],
  ['sweetpotato', '🍠', 'Sweet potatoes', 14, 105, { plant: [3, 6] }, 'Dig them before the first frost.'],
  ['onion', '🧅', 'Onions', 4, 100, { start: [-13, -11], plant: [-4, -1] }, 'They are ready when the tops fall over.'],
  ['garlic', '🧄', 'Garlic', 6, 250, { fall: [0, 4] }, 'Pointed end up, under a blanket of straw.'],
  ['eggplant', '🍆', 'Eggplant', 24, 75, { start: [-9, -7], plant: [2, 5] }, 'Pick while the skin is glossy.'],
  ['melon', '🍉', 'Watermelon', 48, 85, { start: [-2, 2], plant: [3, 6] }, 'Give it the hottest corner.'],
  ['strawberry', '🍓', 'Strawberries', 12, 60, { plant: [-4, 1] }, 'Net them before the birds notice.'],
  ['basil', '🌿', 'Basil', 10, 40, { start: [-6, -4], plant: [1, 6] }, 'Pinch off the flowers.'],
  ['beet', '🌱', 'Beets', 3, 55, { sow: [-3, 3], fall: [-10, -8] }, 'The thinnings are good in a salad.'],
  ['sunflower', '🌻', 'Sunflowers', 18, 85, { sow: [0, 6] }, 'Put them where they shade nothing else.'],
];

/**
 * Fixes the order in which a crop's windows come out, whatever order its row lists them in. A kind
 * missing here would be skipped without an error.
 */
const WINDOW_KINDS: WindowKind[] = ['start', 'plant', 'sow', 'fall'];

/** The crops, with their windows counted from this year's frost days. */
export function cropsFor(lastFrost: string, firstFrost: string): GardenCrop[] {
  // The last frost is the spring one and the first frost the fall one. Both are day strings, so
  // swapping the arguments would go unnoticed by the compiler and shift the windows by months.
  return CROPS.map(([key, emoji, name, spacing, days, weeks, tip]) => {
    // flatMap lets a kind without weeks vanish by returning an empty list. Sweet corn, with
    // nothing but sow, ends up with one window, while kale gets three: start, plant and fall.
    const windows = WINDOW_KINDS.flatMap((kind): CropWindow[] => {
      const span = weeks[kind];
      // Fall windows hang on the first fall frost and the rest on the last spring frost. Garlic's
      // [0, 4] thus opens on the day of the fall frost itself.
      const frost = kind === 'fall' ? firstFrost : lastFrost;
      // Weeks become days, and negative ones lie before the frost. Tomatoes with start [-8, -6]
      // open 56 days before the last spring frost and close 42 days before it; plant [1, 4] runs
      // from 7 to 28 days after.
      return span ? [[kind, plusDays(frost, span[0] * 7), plusDays(frost, span[1] * 7)]] : [];
    });
    // A crop with a plant window is marked as planted and any other as sown. Cucumbers have a
    // start window but no plant one, so they count as sown.
    return { key, emoji, name, spacing, days, tip, how: weeks.plant ? 'plant' : 'sow', windows };
  });
}

/**
 * Twelve lists of two or three jobs that follow the year, so their order carries the meaning:
 * inserting or dropping one would shift the jobs of the months after it.
 */
export const MONTH_JOBS = [
  ['Sort last year’s seeds', 'Sketch what goes where'],
  ['Order seeds', 'Clean and sharpen the tools'],
  ['Set up a bright shelf for seedlings', 'Prune the berry canes'],
  ['Spread compost on the beds', 'Put up supports for the peas'],
  ['Get seedlings used to the outdoors', 'Thin the carrots and lettuce', 'Mulch once the soil is warm'],
  ['Tie up the tomatoes', 'Weed a little every week'],
  ['Water deeply in the morning', 'Pick beans and zucchini often'],
  ['Clear room for the fall crops', 'Dry the onions'],
  ['Save seeds from the best plants', 'Find the frost covers'],
  ['Pull spent plants', 'Rake leaves onto the beds'],
  ['Drain the hoses', 'Cover the strawberries with straw'],
  ['Look over the stored harvest', 'Note what grew well'],
];

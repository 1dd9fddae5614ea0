import type { Rnd, Shuffle, SpinChoice } from './records';

const REEL_ROWS = 21;
const MOST_PAIRS = 6;
const BOXES = 3;

export function drawOne(items: SpinChoice[], rnd: Rnd): SpinChoice {
  const drawn = items[rnd(items.length)];
  if (!drawn) throw new Error('There is nothing to draw from.');
  return drawn;
}

/** The slot machine's rows for one pull. The last is the winner. */
export const drawReel = (items: SpinChoice[], rnd: Rnd) =>
  Array.from({ length: REEL_ROWS }, () => drawOne(items, rnd));

export function dealPairs(items: SpinChoice[], shuffled: Shuffle): SpinChoice[] {
  const pairs = shuffled(items).slice(0, MOST_PAIRS);
  return shuffled([...pairs, ...pairs]);
}

/** A choice is in two boxes only when there are too few to go round. */
export function fillBoxes(items: SpinChoice[], shuffled: Shuffle, rnd: Rnd): SpinChoice[] {
  const boxes = shuffled(items).slice(0, BOXES);
  while (boxes.length < BOXES) boxes.push(drawOne(items, rnd));
  return boxes;
}

/** A text that changes whenever the choices do. */
export const signature = (items: SpinChoice[]) => items.map(({ id, name }) => `${id}:${name}`).join('|');

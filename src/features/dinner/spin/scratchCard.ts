import { range } from '@/foundation/range';
import { cellsTouched } from './cellsTouched';

// Lengths are units of the card, which is stretched to its width on the screen.
export const CARD = { width: 680, height: 300 };
/** The silver coating is split into tiles, so that a short move redraws only the few that it touches. */
export const TILES = { columns: 4, rows: 2, width: 170, height: 150 };
export const STROKE_WIDTH = 70;

/** How much is scratched is counted on this coarse grid, never by reading pixels back. */
const GRID = { columns: 34, rows: 15, cell: 20 };
const REACH = STROKE_WIDTH / 2;
/** A quick stroke is counted at points no further apart than this. */
const STRIDE = 15;
const REVEAL_SHARE = 0.55;

export interface Point {
  x: number;
  y: number;
}

interface Scratches {
  /** The path that is scratched off each tile; empty while it is untouched. */
  tiles: string[];
  cleared: ReadonlySet<number>;
}

export const UNSCRATCHED: Scratches = {
  tiles: Array.from({ length: TILES.columns * TILES.rows }, () => ''),
  cleared: new Set(),
};

export const isRevealed = ({ cleared }: Scratches) =>
  cleared.size / (GRID.columns * GRID.rows) > REVEAL_SHARE;

function pathOf(from: Point | undefined, to: Point): string {
  const [x, y] = [Math.round(to.x), Math.round(to.y)];
  // A line of no length would draw nothing, so a dot is a very short one.
  return from ? `M${Math.round(from.x)} ${Math.round(from.y)}L${x} ${y}` : `M${x} ${y}L${x + 0.5} ${y}`;
}

function cellsAlong(from: Point, to: Point): number[] {
  const steps = Math.max(1, Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / STRIDE));
  return range(steps).flatMap((step) => {
    const part = (step + 1) / steps;
    const x = from.x + (to.x - from.x) * part;
    const y = from.y + (to.y - from.y) * part;
    return cellsTouched(x, y, x, y, REACH, GRID.columns, GRID.rows, GRID.cell, GRID.cell);
  });
}

/** The card after the finger has moved from one point to another. Without `from` it has just come down. */
export function scratch(card: Scratches, from: Point | undefined, to: Point): Scratches {
  if (isRevealed(card)) return card;
  const start = from ?? to;
  const { columns, rows, width, height } = TILES;
  const touched = cellsTouched(start.x, start.y, to.x, to.y, REACH + 1, columns, rows, width, height);
  const path = pathOf(from, to);
  return {
    tiles: card.tiles.map((tile, i) => (touched.includes(i) ? tile + path : tile)),
    cleared: new Set([...card.cleared, ...cellsAlong(start, to)]),
  };
}

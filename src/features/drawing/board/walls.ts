import { radians } from '@/foundation/angles';
import { range } from '@/foundation/range';
import { pointAt } from '../kit/points';
import type { BoardItem, Box, NoteItem, Points, StrokeItem } from '../records';
import { paintWidth } from '../surface/pieces';
import { ellipseBetween } from './look';
import { noteLayout } from './notes';

/** The cells along the board's long side, whatever its size. */
const FILL_GRID = 400;
/** In cells: a wall is a little thicker than its line, and its stamps overlap, so no fill leaks through. */
const WALL_MARGIN = 0.75;
const STAMP_STEP = 0.7;
const ELLIPSE_POINTS = 48;

const OPEN = 0;
const WALL = 1;

/** The board as square cells, row by row, each of them open or a wall. */
export interface Grid {
  cell: number;
  columns: number;
  rows: number;
  walls: Uint8Array;
  /** The column or row in which a coordinate lies. */
  cellAt: (coordinate: number) => number;
}

function emptyGrid({ w, h }: Box): Grid {
  const long = Math.max(w, h);
  // Multiplying first keeps the long side at exactly FILL_GRID cells.
  const inCells = (length: number) => (length * FILL_GRID) / long;
  const columns = Math.ceil(inCells(w));
  const rows = Math.ceil(inCells(h));
  const cellAt = (coordinate: number) => Math.floor(inCells(coordinate));
  return { cell: long / FILL_GRID, columns, rows, walls: new Uint8Array(columns * rows), cellAt };
}

/** Stamps a disc. */
function paint({ cell, columns, rows, walls }: Grid, x: number, y: number, radius: number, value: number) {
  const span = radius / cell;
  const reach = (radius + WALL_MARGIN * cell) ** 2;
  const firstColumn = Math.max(0, Math.floor(x / cell - span));
  const lastColumn = Math.min(columns - 1, Math.ceil(x / cell + span));
  const lastRow = Math.min(rows - 1, Math.ceil(y / cell + span));
  for (let row = Math.max(0, Math.floor(y / cell - span)); row <= lastRow; row++) {
    const dy = (row + 0.5) * cell - y;
    for (let column = firstColumn; column <= lastColumn; column++) {
      const dx = (column + 0.5) * cell - x;
      if (dx * dx + dy * dy <= reach) walls[row * columns + column] = value;
    }
  }
}

function paintAlong(grid: Grid, points: Points, radius: number, value: number) {
  paint(grid, ...pointAt(points, 0), radius, value);
  for (let index = 2; index + 1 < points.length; index += 2) {
    const x = points[index - 2] ?? 0;
    const y = points[index - 1] ?? 0;
    const dx = (points[index] ?? 0) - x;
    const dy = (points[index + 1] ?? 0) - y;
    const steps = Math.max(1, Math.ceil(Math.sqrt(dx * dx + dy * dy) / (STAMP_STEP * grid.cell)));
    for (let step = 1; step <= steps; step++) {
      paint(grid, x + (dx * step) / steps, y + (dy * step) / steps, radius, value);
    }
  }
}

/** The points that an item's line runs through. */
function trackOf({ k, p }: StrokeItem): Points {
  if (k === 'rect') {
    const [x0 = 0, y0 = 0, x1 = 0, y1 = 0] = p;
    return [x0, y0, x1, y0, x1, y1, x0, y1, x0, y0];
  }
  if (k !== 'circle') return p;
  const { cx, cy, rx, ry } = ellipseBetween(p, 0);
  return range(ELLIPSE_POINTS + 1).flatMap((n) => {
    const angle = radians((360 * n) / ELLIPSE_POINTS);
    return [cx + rx * Math.cos(angle), cy + ry * Math.sin(angle)];
  });
}

function blockNote({ columns, rows, walls, cellAt }: Grid, note: NoteItem, boxWidth: number) {
  const { x, y, width, height } = noteLayout(note, boxWidth);
  const firstColumn = Math.max(0, cellAt(x));
  const lastColumn = Math.min(columns - 1, cellAt(x + width));
  const lastRow = Math.min(rows - 1, cellAt(y + height));
  for (let row = Math.max(0, cellAt(y)); row <= lastRow; row++) {
    walls.fill(WALL, row * columns + firstColumn, row * columns + lastColumn + 1);
  }
}

/** Where a fill must stop. Items count in their order, so the rub-out opens only what was drawn before it. */
export function wallsOf(box: Box, items: readonly BoardItem[]): Grid {
  const grid = emptyGrid(box);
  for (const item of items) {
    if (item.k === 'fill') continue;
    if (item.k === 'note') blockNote(grid, item, box.w);
    else paintAlong(grid, trackOf(item), paintWidth(item.k, item.w) / 2, item.k === 'eraser' ? OPEN : WALL);
  }
  return grid;
}

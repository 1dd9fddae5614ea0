/** The cells, along one axis, that the stretch between two values covers once it is widened. */
function cellsAlong(a: number, b: number, widen: number, count: number, cellSize: number) {
  return {
    first: Math.max(0, Math.floor((Math.min(a, b) - widen) / cellSize)),
    last: Math.min(count - 1, Math.floor((Math.max(a, b) + widen) / cellSize)),
  };
}

/** The indexes of the grid cells under a segment's widened box, row by row and left to right. */
export function cellsTouched(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  widen: number,
  columns: number,
  rows: number,
  cellWidth: number,
  cellHeight: number,
): number[] {
  const across = cellsAlong(x1, x2, widen, columns, cellWidth);
  const down = cellsAlong(y1, y2, widen, rows, cellHeight);
  const cells: number[] = [];
  for (let row = down.first; row <= down.last; row++) {
    for (let column = across.first; column <= across.last; column++) cells.push(row * columns + column);
  }
  return cells;
}

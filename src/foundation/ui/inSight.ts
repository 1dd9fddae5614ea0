/** Which rows reach into the stretch from `top` to `bottom`, and how much room the others take up. */
export function rowsInSight(heights: number[], top: number, bottom: number) {
  const sight = { first: 0, end: 0, above: 0, below: 0 };
  let y = 0;
  heights.forEach((height, i) => {
    if (y + height <= top) {
      sight.first = i + 1;
      sight.above += height;
    }
    if (y < bottom) sight.end = i + 1;
    else sight.below += height;
    y += height;
  });
  return sight;
}

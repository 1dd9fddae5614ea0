/** `draw` for each of 0 to n − 1. */
export const repeat = <Drawn>(n: number, draw: (i: number) => Drawn) =>
  Array.from({ length: n }, (_, i) => draw(i));

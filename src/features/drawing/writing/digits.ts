import { A, J, L, Q, stroke, type StrokeTable } from './strokes';

/** Two loops, and a curve from the end of the second back to the start of the first. */
function figureEight() {
  const top = A(30, 25, 22, 25, -30, -270);
  const bottom = A(30, 75, 26, 25, -90, 210);
  return J(top, bottom, Q([7.5, 62.5], [26, 56], [49.1, 12.5]));
}

export const digits = (): StrokeTable => ({
  0: [stroke(A(30, 50, 26, 50, -90, -450), 'Start at the top. Go around, all the way.')],
  1: [stroke(L([20, 0], [20, 100]), 'Start at the top. Go straight down.')],
  2: [
    stroke(
      J(A(30, 28, 25, 26, 200, 380), L([53.5, 36.9], [5, 100], [58, 100])),
      'Start near the top. Go around, slant down, then across.',
    ),
  ],
  3: [
    stroke(
      J(A(28, 25, 23, 25, 210, 450), A(28, 75, 25, 25, -90, 150)),
      'Start near the top. Go around to the middle, then around again.',
    ),
  ],
  4: [
    stroke(L([8, 0], [5, 62], [58, 62]), 'Start at the top. Go down, then across.'),
    stroke(L([45, 0], [45, 100]), 'Now start at the top again. Go straight down.'),
  ],
  5: [
    stroke(
      J(L([13, 0], [13.9, 48.8]), A(30, 71, 25, 29, 230, 500)),
      'Start at the top. Go down, then around.',
    ),
    stroke(L([13, 0], [55, 0]), 'Now put a flat hat on top.'),
  ],
  6: [
    stroke(
      J(Q([48, 2], [8, 15], [5, 73]), A(30, 73, 25, 27, 180, -180)),
      'Start at the top. Curve down, then around in a circle.',
    ),
  ],
  7: [stroke(L([5, 0], [58, 0], [20, 100]), 'Start at the top. Go across, then slant down.')],
  8: [stroke(figureEight(), 'Start near the top. Go around like a snake, then back up to the start.')],
  9: [
    stroke(A(30, 27, 25, 27, -40, -400), 'Start near the top. Go around like a C, all the way.'),
    stroke(L([55, 27], [55, 100]), 'Now go straight down.'),
  ],
});

import { A, J, L, stroke, type StrokeTable } from './strokes';

export const capitals = (): StrokeTable => ({
  A: [
    stroke(L([35, 0], [5, 100]), 'Start at the top. Slant down this way.'),
    stroke(L([35, 0], [65, 100]), 'Start at the top again. Slant down the other way.'),
    stroke(L([17, 62], [53, 62]), 'Now go across the middle.'),
  ],
  B: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(
      J(L([5, 0], [32, 0]), A(32, 25, 22, 25, -90, 90), L([32, 50], [5, 50])),
      'Back to the top. Go around to the middle.',
    ),
    stroke(
      J(L([5, 50], [35, 50]), A(35, 75, 25, 25, -90, 90), L([35, 100], [5, 100])),
      'Now around again, to the bottom.',
    ),
  ],
  C: [stroke(A(47, 50, 42, 50, -40, -320), 'Start near the top. Go around like a C.')],
  D: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(
      J(L([5, 0], [25, 0]), A(25, 50, 40, 50, -90, 90), L([25, 100], [5, 100])),
      'Back to the top. Go out and around to the bottom.',
    ),
  ],
  E: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(L([5, 0], [55, 0]), 'Back to the top. Go across.'),
    stroke(L([5, 50], [45, 50]), 'Now across the middle.'),
    stroke(L([5, 100], [55, 100]), 'Now across the bottom.'),
  ],
  F: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(L([5, 0], [55, 0]), 'Back to the top. Go across.'),
    stroke(L([5, 50], [45, 50]), 'Now across the middle.'),
  ],
  G: [
    stroke(A(47, 50, 42, 50, -40, -360), 'Start near the top. Go around like a C.'),
    stroke(L([89, 50], [60, 50]), 'Now go in, across the middle.'),
  ],
  H: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(L([60, 0], [60, 100]), 'Start at the top again. Go straight down.'),
    stroke(L([5, 50], [60, 50]), 'Now go across the middle.'),
  ],
  I: [
    stroke(L([30, 0], [30, 100]), 'Start at the top. Go straight down.'),
    stroke(L([5, 0], [55, 0]), 'Go across the top.'),
    stroke(L([5, 100], [55, 100]), 'Go across the bottom.'),
  ],
  J: [stroke(J(L([45, 0], [45, 72]), A(25, 72, 20, 26, 0, 180)), 'Start at the top. Go down and curve up.')],
  K: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(L([55, 0], [5, 58]), 'Start at the top. Slant in to the middle.'),
    stroke(L([24, 36], [58, 100]), 'Now slant out to the bottom.'),
  ],
  L: [stroke(L([5, 0], [5, 100], [50, 100]), 'Start at the top. Go down, then across.')],
  M: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(L([5, 0], [40, 70], [75, 0], [75, 100]), 'Back to the top. Slant down, slant up, then go down.'),
  ],
  N: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(L([5, 0], [60, 100], [60, 0]), 'Back to the top. Slant down, then go straight up.'),
  ],
  O: [stroke(A(47, 50, 42, 50, -90, -450), 'Start at the top. Go around like a C, all the way.')],
  P: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(
      J(L([5, 0], [32, 0]), A(32, 25, 23, 25, -90, 90), L([32, 50], [5, 50])),
      'Back to the top. Go around to the middle.',
    ),
  ],
  Q: [
    stroke(A(47, 50, 42, 50, -90, -450), 'Start at the top. Go around like a C, all the way.'),
    stroke(L([55, 72], [88, 104]), 'Now a little slant line.'),
  ],
  R: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(
      J(L([5, 0], [32, 0]), A(32, 25, 23, 25, -90, 90), L([32, 50], [5, 50])),
      'Back to the top. Go around to the middle.',
    ),
    stroke(L([28, 50], [60, 100]), 'Now slant down to the bottom.'),
  ],
  S: [
    stroke(
      J(A(32, 25, 25, 25, -30, -270), A(32, 75, 27, 25, -90, 150)),
      'Start near the top. Curve back, then curve the other way, like a snake.',
    ),
  ],
  T: [
    stroke(L([35, 0], [35, 100]), 'Start at the top. Go straight down.'),
    stroke(L([5, 0], [65, 0]), 'Now go across the top.'),
  ],
  U: [
    stroke(
      J(L([5, 0], [5, 65]), A(35, 65, 30, 35, 180, 0), L([65, 65], [65, 0])),
      'Start at the top. Go down, around, and back up.',
    ),
  ],
  V: [stroke(L([5, 0], [35, 100], [65, 0]), 'Start at the top. Slant down, then slant up.')],
  W: [
    stroke(L([5, 0], [25, 100], [45, 0], [65, 100], [85, 0]), 'Start at the top. Slant down, up, down, up.'),
  ],
  X: [
    stroke(L([5, 0], [60, 100]), 'Start at the top. Slant down.'),
    stroke(L([60, 0], [5, 100]), 'Now from the other top. Slant down.'),
  ],
  Y: [
    stroke(L([5, 0], [35, 50]), 'Start at the top. Slant down to the middle.'),
    stroke(L([65, 0], [35, 50], [35, 100]), 'Now from the other top. Slant in, then go down.'),
  ],
  Z: [
    stroke(L([5, 0], [60, 0], [5, 100], [60, 100]), 'Start at the top. Go across, slant down, then across.'),
  ],
});

import { A, dot, J, L, stroke, type StrokeTable } from './strokes';

export const smallLetters = (): StrokeTable => ({
  a: [
    stroke(A(30, 75, 25, 25, -25, -385), 'Start under the middle line. Go around like a C.'),
    stroke(L([55, 50], [55, 100]), 'Start at the middle line. Go straight down.'),
  ],
  b: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(A(30, 75, 25, 25, 180, 540), 'Now go up and around, like a ball.'),
  ],
  c: [stroke(A(28, 75, 24, 25, -40, -320), 'Start under the middle line. Go around like a C.')],
  d: [
    stroke(A(30, 75, 25, 25, -25, -385), 'Start under the middle line. Go around like a C.'),
    stroke(L([55, 0], [55, 100]), 'Now start at the top line. Go straight down.'),
  ],
  e: [
    stroke(
      J(L([5, 75], [53, 75]), A(29, 75, 24, 25, 0, -320)),
      'Start in the middle. Go across, then around like a C.',
    ),
  ],
  f: [
    stroke(
      J(A(38, 18, 15, 15, -20, -180), L([23, 18], [23, 100])),
      'Start near the top. Curve back, then go straight down.',
    ),
    stroke(L([8, 50], [40, 50]), 'Now cross it on the middle line.'),
  ],
  g: [
    stroke(A(30, 75, 25, 25, -25, -385), 'Start under the middle line. Go around like a C.'),
    stroke(
      J(L([55, 50], [55, 128]), A(35, 128, 20, 18, 0, 165)),
      'Start at the middle line. Go down, past the bottom line, and hook back.',
    ),
  ],
  h: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(J(A(30, 75, 25, 25, 180, 360), L([55, 75], [55, 100])), 'Go up and over, then down.'),
  ],
  i: [
    stroke(L([5, 50], [5, 100]), 'Start at the middle line. Go straight down.'),
    dot([5, 28], 'Now put a dot on top.'),
  ],
  j: [
    stroke(
      J(L([40, 50], [40, 128]), A(22, 128, 18, 18, 0, 165)),
      'Start at the middle line. Go down, past the bottom line, and hook back.',
    ),
    dot([40, 28], 'Now put a dot on top.'),
  ],
  k: [
    stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.'),
    stroke(L([45, 50], [5, 80]), 'Start at the middle line. Slant in.'),
    stroke(L([20, 69], [48, 100]), 'Now slant out to the bottom line.'),
  ],
  l: [stroke(L([5, 0], [5, 100]), 'Start at the top. Go straight down.')],
  m: [
    stroke(L([5, 50], [5, 100]), 'Start at the middle line. Go straight down.'),
    stroke(J(A(22, 74, 17, 24, 180, 360), L([39, 74], [39, 100])), 'Go up and over, then down.'),
    stroke(J(A(56, 74, 17, 24, 180, 360), L([73, 74], [73, 100])), 'Up and over again, then down.'),
  ],
  n: [
    stroke(L([5, 50], [5, 100]), 'Start at the middle line. Go straight down.'),
    stroke(J(A(28, 74, 23, 24, 180, 360), L([51, 74], [51, 100])), 'Go up and over, then down.'),
  ],
  o: [stroke(A(28, 75, 24, 25, -90, -450), 'Start at the middle line. Go around like a C, all the way.')],
  p: [
    stroke(L([5, 50], [5, 150]), 'Start at the middle line. Go down, past the bottom line.'),
    stroke(A(30, 75, 25, 25, 180, 540), 'Now go up and around, like a ball.'),
  ],
  q: [
    stroke(A(30, 75, 25, 25, -25, -385), 'Start under the middle line. Go around like a C.'),
    stroke(L([55, 50], [55, 150]), 'Start at the middle line. Go down, past the bottom line.'),
  ],
  r: [
    stroke(L([5, 50], [5, 100]), 'Start at the middle line. Go straight down.'),
    stroke(A(28, 74, 23, 24, 180, 315), 'Now go up and over, just a little.'),
  ],
  s: [
    stroke(
      J(A(26, 62, 20, 12, -30, -270), A(26, 87, 22, 13, -90, 150)),
      'Start under the middle line. Curve back, then the other way, like a snake.',
    ),
  ],
  t: [
    stroke(L([20, 12], [20, 100]), 'Start near the top. Go straight down.'),
    stroke(L([5, 50], [37, 50]), 'Now cross it on the middle line.'),
  ],
  u: [
    stroke(
      J(L([5, 50], [5, 78]), A(26, 78, 21, 22, 180, 0), L([47, 78], [47, 50])),
      'Start at the middle line. Go down, around, and up.',
    ),
    stroke(L([47, 50], [47, 100]), 'Now go straight down.'),
  ],
  v: [stroke(L([5, 50], [27, 100], [49, 50]), 'Start at the middle line. Slant down, then slant up.')],
  w: [
    stroke(
      L([5, 50], [19, 100], [33, 50], [47, 100], [61, 50]),
      'Start at the middle line. Slant down, up, down, up.',
    ),
  ],
  x: [
    stroke(L([5, 50], [48, 100]), 'Start at the middle line. Slant down.'),
    stroke(L([48, 50], [5, 100]), 'Now from the other side. Slant down.'),
  ],
  y: [
    stroke(L([5, 50], [32, 100]), 'Start at the middle line. Slant down.'),
    stroke(L([51, 50], [14, 150]), 'Now from the other side. Slant down, past the bottom line.'),
  ],
  z: [
    stroke(
      L([5, 50], [48, 50], [5, 100], [48, 100]),
      'Start at the middle line. Go across, slant down, then across.',
    ),
  ],
});

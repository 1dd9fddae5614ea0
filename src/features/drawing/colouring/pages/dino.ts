/*
 * Builds a dinosaur between a volcano and a palm. The body is a closed curve sampled through
 * hand-placed keys, and the back plates are cut from the same samples, so their lower edges match
 * the body exactly. Both depend on every span having the same number of points.
 */
import { range } from '@/foundation/range';
import { arc, r1, rounded } from '../../kit/geometry';
import { between, distance, pointAt, type Point } from '../../kit/points';
import { dome, leaf, tuft } from '../figures';
import {
  C,
  E,
  H,
  inlaid,
  poly,
  rect,
  S,
  solids,
  type PageArt,
  type PageRegion,
  type PageShape,
} from '../shapes';

/** A point that the outline passes through. It runs straight to and from a corner. */
type Key = readonly [x: number, y: number, corner?: 1];

const POINTS_PER_SPAN = 6;

/** From the snout over the back to the tip of the tail, and back by the two legs. */
const DINO_KEYS: readonly Key[] = [
  [255, 190],
  [268, 163],
  [305, 148],
  [345, 160],
  [362, 192],
  [380, 250],
  [420, 320],
  [480, 350],
  [560, 330],
  [650, 335],
  [720, 370],
  [790, 415],
  [858, 460],
  [795, 478],
  [745, 485],
  [738, 600, 1],
  [690, 600, 1],
  [688, 525],
  [640, 532],
  [575, 532],
  [535, 525],
  [533, 600, 1],
  [483, 600, 1],
  [475, 500],
  [448, 430],
  [400, 330],
  [352, 252],
  [318, 222],
  [282, 214],
];

/**
 * At t = 0 this gives p1 and at t = 1 it gives p2. The outer two values just set the slope at each
 * end, so neighbouring spans join without a kink.
 */
function catmullRom(p0: number, p1: number, p2: number, p3: number, t: number): number {
  const bend = 2 * p0 - 5 * p1 + 4 * p2 - p3;
  const twist = 3 * p1 - p0 - 3 * p2 + p3;
  return 0.5 * (2 * p1 + (p2 - p0) * t + bend * t ** 2 + twist * t ** 3);
}

/** A closed curve through the keys. */
function smooth(keys: readonly Key[]): Point[] {
  return keys.flatMap((from, span) => {
    // Wraps both ways: for span 0 an offset of −1 reaches the last key, and past the end it starts
    // over.
    const key = (offset: number) => keys.at((span + offset) % keys.length) ?? from;
    const to = key(1);
    const valueAt = (axis: 0 | 1, t: number) =>
      from[2] || to[2]
        ? from[axis] + (to[axis] - from[axis]) * t
        : catmullRom(key(-1)[axis], from[axis], to[axis], key(2)[axis], t);
    // Stops short of t = 1, because the next span begins with that point. So span n starts at
    // index 6n, which `plate` relies on.
    return range(POINTS_PER_SPAN).map((n) =>
      rounded([valueAt(0, n / POINTS_PER_SPAN), valueAt(1, n / POINTS_PER_SPAN)]),
    );
  });
}

/** A plate that stands on one span of the back. The outline runs clockwise, so outside is to its left. */
function plate(outline: readonly Point[], span: number, height: number): PageShape {
  // Seven points: the span's six and the first of the next. Flattened, the last one starts at
  // index 12.
  const edge = outline.slice(POINTS_PER_SPAN * span, POINTS_PER_SPAN * (span + 1) + 1);
  const [from, to] = [pointAt(edge.flat(), 0), pointAt(edge.flat(), 2 * POINTS_PER_SPAN)];
  const [x, y] = between(from, to, 0.5);
  // Scales the edge's direction, turned outwards, to the wanted height. From (480, 350) to (560,
  // 330) with height 44, it is about 0.53, which puts the tip near (509.3, 297.3).
  const reach = height / distance(from, to);
  return poly([...edge, rounded([x + reach * (to[1] - from[1]), y - reach * (to[0] - from[0])])]);
}

function dinosaur(): PageRegion[] {
  const outline = smooth(DINO_KEYS);
  const bigSpots = [E(600, 420, 26, 20), C(685, 415, 16), E(540, 470, 20, 15)];
  const smallSpots = [C(650, 480, 14), C(455, 385, 13), C(730, 440, 11), C(505, 412, 12)];
  const eye = C(318, 180, 9);
  const toenails = [492, 508, 524, 698, 714, 730].map((x) => dome(x, 600, 7, 9, 6));
  // Spans 6 to 11 run from the key (420, 320) to the tail's tip, so a key inserted before them
  // moves the plates.
  const plates = [34, 44, 48, 44, 36, 26].map((height, n) => plate(outline, 6 + n, height));
  return [...inlaid(poly(outline), ...bigSpots, ...smallSpots, eye, ...toenails), ...solids(...plates)];
}

function ground(): PageRegion[] {
  const egg = arc(400, 640, 28, 36, 0, 360, 24);
  // Runs from left to right, as the lower half needs after ending at the egg's left. The upper
  // half ends at the right and takes it reversed; otherwise its outline would cross itself.
  const crack: Point[] = [
    [381, 634],
    [390, 646],
    [400, 634],
    [410, 646],
    [419, 634],
  ];
  const stones = [E(620, 655, 40, 20), E(760, 670, 28, 14)];
  return [
    H(rect(0, 600, 1000, 100), poly(egg), ...stones),
    S(poly([...egg.slice(12), ...[...crack].reverse()])),
    S(poly([...egg.slice(0, 13), ...crack])),
    ...solids(...stones),
  ];
}

function volcano(): PageRegion[] {
  const lava = poly([
    [90, 330],
    [150, 330],
    [155, 345],
    [140, 360],
    [146, 400],
    [128, 410],
    [120, 372],
    [108, 388],
    [100, 355],
    [93, 345],
  ]);
  const smoke = solids(C(120, 290, 22), C(150, 240, 28), C(110, 178, 34));
  return [
    ...inlaid(
      poly([
        [0, 600],
        [90, 330],
        [150, 330],
        [300, 600],
      ]),
      lava,
    ),
    ...smoke,
  ];
}

function palm(): PageRegion[] {
  /** The trunk leans to the right and narrows as it rises. */
  function side(y: number, which: 1 | -1): Point {
    // At y = 600 the centre is 885 and the half-width 18; at 280 they are 901 and 9, which is
    // where the fronds sprout.
    const centre = 885 + 0.05 * (600 - y);
    return [r1(centre + which * (9 + (9 * (y - 280)) / 320)), y];
  }
  const trunk = [600, 536, 472, 408, 344].map((y) =>
    poly([side(y, -1), side(y, 1), side(y - 64, 1), side(y - 64, -1)]),
  );
  const fronds = [190, 230, 270, 310, 350].map((deg) => leaf(901, 275, deg, 100, 22));
  return solids(...trunk, ...fronds);
}

export function dino(): PageArt {
  const sun = C(790, 85, 45);
  const flier = poly([
    [580, 150],
    [630, 118],
    [655, 140],
    [680, 118],
    [730, 150],
    [665, 158],
    [655, 172],
    [645, 158],
  ]);
  const face = ['M268 200 Q290 210 312 200', 'M265 178 l6 2'];
  return {
    regions: [...ground(), ...volcano(), ...dinosaur(), ...palm(), ...solids(sun, flier)],
    lines: [...face, tuft(30, 640), tuft(520, 680), tuft(880, 650), tuft(180, 690)],
  };
}

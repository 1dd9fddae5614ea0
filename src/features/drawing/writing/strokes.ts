import { radians } from '@/foundation/angles';
import { range } from '@/foundation/range';
import { arc, rounded } from '../kit/geometry';
import { between, distance, segmentsOf, type Point } from '../kit/points';

/** The guide lines, in letter units: a capital is 100 tall. */
export const TOP = 0;
export const MID = 50;
export const BASE = 100;
export const DESC = 150;

/** A stroke's points lie at most this far apart. */
const STEP = 2;

export interface LetterStroke {
  /** In the direction of writing. */
  p: readonly Point[];
  /** The spoken instruction. */
  say: string;
  /** The dot of i and j, which is a single point. */
  dot?: boolean;
}

/** The strokes of each character, in writing order. */
export type StrokeTable = Record<string, LetterStroke[]>;

export const stroke = (p: Point[], say: string): LetterStroke => ({ p, say });
export const dot = (point: Point, say: string): LetterStroke => ({ p: [point], say, dot: true });

const stepsFor = (length: number, least: number) => Math.max(least, Math.ceil(length / STEP));

/** Straight lines through the points. */
export function L(first: Point, ...rest: Point[]): Point[] {
  const legs = segmentsOf([first, ...rest]).flatMap(([from, to]) => {
    const steps = stepsFor(distance(from, to), 1);
    return range(steps).map((step) => rounded(between(from, to, (step + 1) / steps)));
  });
  return [first, ...legs];
}

/** An arc of an ellipse. A rising angle turns clockwise. */
export function A(cx: number, cy: number, rx: number, ry: number, from: number, to: number): Point[] {
  return arc(cx, cy, rx, ry, from, to, stepsFor(radians(Math.abs(to - from)) * Math.max(rx, ry), 2));
}

/** A curve from one point to another that bends towards `pull`. */
export function Q(from: Point, pull: Point, to: Point): Point[] {
  const steps = stepsFor(distance(from, pull) + distance(pull, to), 2);
  return range(steps + 1).map((step) => {
    const t = step / steps;
    return rounded(between(between(from, pull, t), between(pull, to, t), t));
  });
}

/** Joins pieces that meet end to start into one stroke. */
export function J(first: Point[], ...rest: Point[][]): Point[] {
  return [...first, ...rest.flatMap((piece) => piece.slice(1))];
}

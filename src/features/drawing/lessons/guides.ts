import { at } from '../kit/geometry';
import { pathOf } from '../kit/points';

export const LESSON_W = 400;
export const LESSON_H = 300;
/** The board is this many times the size of the lesson's own picture. */
export const LESSON_SCALE = 3;

export function oval(cx: number, cy: number, rx: number, ry: number): string {
  return `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0`;
}

export const circle = (cx: number, cy: number, r: number): string => oval(cx, cy, r, r);
export const box = (x: number, y: number, w: number, h: number): string =>
  `M${x} ${y}h${w}v${h}h${-w}v${-h}Z`;

/** A line that points away from the middle of the picture. */
export function ray(deg: number, from: number, to: number): string {
  return pathOf([from, to].flatMap((r) => at(LESSON_W / 2, LESSON_H / 2, r, deg)));
}

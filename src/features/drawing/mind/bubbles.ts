import { clamp } from '@/foundation/clamp';
import { cutText } from '@/foundation/cutText';
import { wrapWords } from '../kit/wrapWords';
import type { Box, MindNode } from '../records';

export const TEXT_SIZE = 22;
export const LINE_HEIGHT = 27;

const WRAP_AT = 16;
const MOST_LINES = 3;
const LONGEST_LINE = 20;
const CHARACTER_WIDTH = TEXT_SIZE * 0.56;
/** A touch this near to a bubble still hits it. */
const TOUCH_MARGIN = 6;

const shortened = (line: string) =>
  line.length > LONGEST_LINE ? `${cutText(line, LONGEST_LINE - 1)}…` : line;

/** A bubble's lines of text, and its size. */
export function bubble({ t }: Pick<MindNode, 't'>): Box & { lines: string[] } {
  const words = t.split(/\s+/).filter(Boolean);
  const lines = wrapWords(words, WRAP_AT).filter(Boolean).slice(0, MOST_LINES).map(shortened);
  const longest = Math.max(4, ...lines.map((line) => line.length));
  return { lines, w: Math.min(320, longest * CHARACTER_WIDTH + 36), h: lines.length * LINE_HEIGHT + 26 };
}

/** The topmost bubble at a point. */
export function hit(nodes: readonly MindNode[], x: number, y: number): MindNode | undefined {
  return nodes.findLast((node) => {
    const { w, h } = bubble(node);
    return Math.abs(x - node.x) <= w / 2 + TOUCH_MARGIN && Math.abs(y - node.y) <= h / 2 + TOUCH_MARGIN;
  });
}

/** The nearest place, in whole units, where a bubble's centre may lie. */
export function placeOn({ w, h }: Box, x: number, y: number): { x: number; y: number } {
  return { x: clamp(Math.round(x), 40, w - 40), y: clamp(Math.round(y), 30, h - 30) };
}

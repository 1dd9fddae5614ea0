import type { BoardItem, ShapeKind } from '../records';

export type Tool = BoardItem['k'];

/** The shapes button goes through these, and then back to the pen. */
const SHAPES: readonly ShapeKind[] = ['line', 'rect', 'circle'];
const SHAPE_LABELS: Record<ShapeKind, string> = { line: '╱ Line', rect: '▭ Box', circle: '◯ Circle' };

export const isShape = (tool: Tool): tool is ShapeKind => tool in SHAPE_LABELS;
export const shapesLabel = (tool: Tool): string => (isShape(tool) ? SHAPE_LABELS[tool] : '▭ Shapes');
export const nextShape = (tool: Tool): Tool =>
  SHAPES[SHAPES.findIndex((shape) => shape === tool) + 1] ?? 'pen';

/** What the next touch of the board does. */
export interface ToolChoice {
  tool: Tool;
  color: string;
  size: number;
  /** Rough pen strokes become tidy shapes. */
  neat: boolean;
}

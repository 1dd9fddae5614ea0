import type { ReactNode } from 'react';
import { Path } from 'react-native-svg';
import type { Point } from '../kit/points';
import type { BoardItem, StrokeItem } from '../records';
import type { StrokePart } from '../surface/Live';
import { paintWidth } from '../surface/pieces';
import type { Pen } from '../surface/recorder';
import { Surface, type SurfaceProps } from '../surface/Surface';
import { fillAt } from './floodFill';
import { Items, lineOf, strokeEl } from './items';
import { opacityOf } from './look';
import { isShape, type ToolChoice } from './tools';

type Ink = Omit<StrokeItem, 'p'>;

interface Props extends SurfaceProps, Omit<ToolChoice, 'neat'> {
  items: readonly BoardItem[];
  /** Gets each finished item. The owner keeps the list and decides what joins it. */
  onAdd: (item: BoardItem) => void;
  /** A finger has landed. */
  onTouch?: () => void;
  onNoteAt?: (point: Point) => void;
  /** Gets what to say when a fill finds nothing to fill. */
  onMiss?: (text: string) => void;
  /** Drawn on the paper, under the items. */
  guide?: ReactNode;
}

function drawPart({ ink, path, corners }: StrokePart<Ink>) {
  return corners ? strokeEl({ ...ink, p: corners }) : <Path d={path} {...lineOf(ink)} />;
}

export function BoardSurface({
  items,
  tool,
  color,
  size,
  onAdd,
  onTouch,
  onNoteAt,
  onMiss,
  guide,
  ...surface
}: Props) {
  function fill(point: Point) {
    const rectangles = fillAt(surface.box, items, ...point);
    if (rectangles) onAdd({ k: 'fill', c: color, p: rectangles });
    else onMiss?.('Tap inside a shape, not on a line, to fill it.');
  }

  function down(point: Point): Pen<Ink> | undefined {
    onTouch?.();
    if (tool === 'note') onNoteAt?.(point);
    else if (tool === 'fill') fill(point);
    else return { ink: { k: tool, c: color, w: size }, width: paintWidth(tool, size), shape: isShape(tool) };
    return undefined;
  }

  return (
    <Surface
      {...surface}
      label="Drawing paper"
      onDown={down}
      onStroke={onAdd}
      draw={drawPart}
      opacityOf={opacityOf}
    >
      {guide}
      <Items items={items} boxWidth={surface.box.w} />
    </Surface>
  );
}

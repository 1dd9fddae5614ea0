import { useRef, useState } from 'react';
import { DragSurface, type DragPoint } from '@/foundation/ui/DragSurface';
import { c, themed } from '@/foundation/ui/theme';
import type { MindData, MindNode } from '../records';
import { hit, placeOn } from './bubbles';
import { withChange } from './edits';
import { MindPicture } from './MindPicture';

/** On the screen: a bubble follows a finger that has come this far, and one that stays nearer has tapped. */
const DRAG_FROM = 8;
const TAP_WITHIN = 10;

interface Props {
  data: MindData;
  width: number;
  selected: number | null;
  enabled: boolean;
  onTapEmpty: (place: DragPoint) => void;
  onTapNode: (node: MindNode) => void;
  onMove: (id: number, place: DragPoint) => void;
}

interface Gesture {
  start: DragPoint;
  node?: MindNode;
  moved: boolean;
}

const travelled = ({ start }: Gesture, { x, y }: DragPoint) => Math.hypot(x - start.x, y - start.y);

export function MindSurface({ data, width, selected, enabled, onTapEmpty, onTapNode, onMove }: Props) {
  const scale = width / data.w;
  const gesture = useRef<Gesture | null>(null);
  /** A bubble on its way. The map itself changes only when the finger lifts. */
  const [dragged, setDragged] = useState<{ id: number; place: DragPoint } | null>(null);

  const draggedTo = (node: MindNode, start: DragPoint, { x, y }: DragPoint) =>
    placeOn(data, node.x + (x - start.x) / scale, node.y + (y - start.y) / scale);

  function press(start: DragPoint) {
    gesture.current = { start, node: hit(data.nodes, start.x / scale, start.y / scale), moved: false };
  }

  function move(point: DragPoint) {
    const held = gesture.current;
    if (!held?.node) return;
    held.moved ||= travelled(held, point) >= DRAG_FROM;
    if (held.moved) setDragged({ id: held.node.i, place: draggedTo(held.node, held.start, point) });
  }

  function release(point: DragPoint) {
    const held = gesture.current;
    setDragged(null);
    if (!held) return;
    const { start, node, moved } = held;
    if (node && moved) onMove(node.i, draggedTo(node, start, point));
    else if (node) onTapNode(node);
    else if (travelled(held, point) < TAP_WITHIN) onTapEmpty(placeOn(data, start.x / scale, start.y / scale));
  }

  return (
    <DragSurface
      role="img"
      aria-label={`Mind map: ${data.nodes.map(({ t }) => t).join(', ')}`}
      on={() => enabled}
      grant={press}
      move={move}
      release={release}
      cancel={() => setDragged(null)}
      style={s.frame}
    >
      <MindPicture
        data={dragged ? withChange(data, dragged.id, dragged.place) : data}
        selected={selected}
        width={width}
        height={data.h * scale}
      />
    </DragSurface>
  );
}

const s = themed(() => ({
  // An outline takes no room, so touches are measured from the paper's own corner.
  frame: {
    overflow: 'hidden',
    borderRadius: 12,
    outlineWidth: 2,
    outlineStyle: 'solid',
    outlineColor: c.line,
  },
}));

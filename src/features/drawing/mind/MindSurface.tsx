import { useRef, useState } from 'react';
import { View } from 'react-native';
import { DragSurface, type DragPoint } from '@/foundation/ui/DragSurface';
import { c, themed } from '@/foundation/ui/theme';
import type { MindData, MindNode } from '../records';
import { hit, placeOn } from './bubbles';
import { withChange } from './edits';
import { MindPicture } from './MindPicture';
import { cornerOf, type MapView } from './view';

/** A finger that moves this many pixels drags the bubble. A shorter move is a tap. */
const DRAG_FROM = 8;
const TAP_WITHIN = 10;

interface Props {
  data: MindData;
  view: MapView;
  selected: number | null;
  enabled: boolean;
  onTapEmpty: (place: DragPoint) => void;
  onTapNode: (node: MindNode) => void;
  onMove: (id: number, place: DragPoint) => void;
}

interface Gesture {
  start: DragPoint;
  /** Where the paper lay at the press. */
  corner: DragPoint;
  node?: MindNode;
  moved: boolean;
}

const travelled = ({ start }: Gesture, { x, y }: DragPoint) => Math.hypot(x - start.x, y - start.y);

const slidBy = ({ start, corner }: Gesture, { x, y }: DragPoint, scale: number) => ({
  x: corner.x - (x - start.x) / scale,
  y: corner.y - (y - start.y) / scale,
});

export function MindSurface({ data, view, selected, enabled, onTapEmpty, onTapNode, onMove }: Props) {
  const { scale } = view;
  const [slidTo, slideTo] = useState<DragPoint | null>(null);
  const corner = cornerOf(data, view, slidTo);
  const gesture = useRef<Gesture | null>(null);
  /** The bubble being dragged. The map itself changes only when the finger lifts. */
  const [dragged, setDragged] = useState<{ id: number; place: DragPoint } | null>(null);

  const onPaper = ({ x, y }: DragPoint) => [corner.x + x / scale, corner.y + y / scale] as const;
  const draggedTo = (node: MindNode, start: DragPoint, { x, y }: DragPoint) =>
    placeOn(data, node.x + (x - start.x) / scale, node.y + (y - start.y) / scale);

  function press(start: DragPoint) {
    gesture.current = { start, corner, node: hit(data.nodes, ...onPaper(start)), moved: false };
  }

  function move(point: DragPoint) {
    const held = gesture.current;
    if (!held) return;
    held.moved ||= travelled(held, point) >= (held.node ? DRAG_FROM : TAP_WITHIN);
    if (!held.moved) return;
    if (held.node) setDragged({ id: held.node.i, place: draggedTo(held.node, held.start, point) });
    else if (view.slides) slideTo(slidBy(held, point, scale));
  }

  function release(point: DragPoint) {
    const held = gesture.current;
    setDragged(null);
    if (!held) return;
    const { start, node, moved } = held;
    if (node && moved) onMove(node.i, draggedTo(node, start, point));
    else if (node) onTapNode(node);
    else if (!moved) onTapEmpty(placeOn(data, ...onPaper(start)));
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
      style={[s.frame, { width: view.w, height: view.h }]}
    >
      <View style={[s.paper, { left: -corner.x * scale, top: -corner.y * scale }]}>
        <MindPicture
          data={dragged ? withChange(data, dragged.id, dragged.place) : data}
          selected={selected}
          width={data.w * scale}
          height={data.h * scale}
        />
      </View>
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
  paper: { position: 'absolute' },
}));

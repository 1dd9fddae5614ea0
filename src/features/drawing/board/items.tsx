import { Fragment, memo } from 'react';
import { Ellipse, G, Path, Rect, Text } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import { PAPER_FONT, ROUND_LINE } from '../kit/paper';
import { pathOf } from '../kit/points';
import { runsOf } from '../kit/runs';
import type { BoardData, BoardItem, NoteItem, StrokeItem } from '../records';
import { Paper, type PictureSize } from '../surface/Paper';
import { paintWidth } from '../surface/pieces';
import { ellipseBetween, fillPath, inPaintOrder, opacityOf, paintColour, rectBetween } from './look';
import { NOTE_BAND, NOTE_TEXT_SIZE, noteLayout } from './notes';

export const lineOf = (ink: Omit<StrokeItem, 'p'>) => ({
  ...ROUND_LINE,
  stroke: paintColour(ink),
  strokeWidth: paintWidth(ink.k, ink.w),
});

export function strokeEl(item: StrokeItem) {
  if (item.k === 'rect') return <Rect {...rectBetween(item.p)} {...lineOf(item)} />;
  if (item.k === 'circle') return <Ellipse {...ellipseBetween(item.p)} {...lineOf(item)} />;
  return <Path d={pathOf(item.p)} {...lineOf(item)} strokeOpacity={opacityOf(item)} />;
}

function noteEl(note: NoteItem, boxWidth: number) {
  const { lines, ...card } = noteLayout(note, boxWidth);
  return (
    <G>
      <Rect {...card} fill={note.c} />
      <Rect {...card} height={NOTE_BAND.height} fill="#000" fillOpacity={NOTE_BAND.opacity} />
      {lines.map(({ text, x, y }) => (
        <Text
          key={y}
          x={x}
          y={y}
          fontFamily={PAPER_FONT}
          fontSize={NOTE_TEXT_SIZE}
          fontWeight="700"
          fill={HUE.ink}
        >
          {text}
        </Text>
      ))}
    </G>
  );
}

function itemEl(item: BoardItem, boxWidth: number) {
  if (item.k === 'fill') return <Path d={fillPath(item.p)} fill={item.c} />;
  return item.k === 'note' ? noteEl(item, boxWidth) : strokeEl(item);
}

const ItemView = memo(({ item, boxWidth }: { item: BoardItem; boxWidth: number }) => itemEl(item, boxWidth));

/** Fills lie under the rest. Each item keeps its place in the list as its key, so a new fill redraws no other. */
export const Items = memo(({ items, boxWidth }: { items: readonly BoardItem[]; boxWidth: number }) => {
  const views = items.map((item, index) => <ItemView key={index} item={item} boxWidth={boxWidth} />);
  const isFill = (index: number) => items[index]?.k === 'fill';
  return [...views.filter((_, index) => isFill(index)), ...views.filter((_, index) => !isFill(index))];
});

/** See-through strokes stay apart, since they are darker where they cross. */
const isSameInk = (a: BoardItem, b: BoardItem) =>
  (a.k === 'pen' || a.k === 'eraser') && a.k === b.k && a.c === b.c && a.w === b.w;

function runEl(run: [BoardItem, ...BoardItem[]], boxWidth: number) {
  const [first] = run;
  if (first.k !== 'pen' && first.k !== 'eraser') return itemEl(first, boxWidth);
  return <Path d={run.map(({ p }) => pathOf(p)).join('')} {...lineOf(first)} />;
}

/** A picture that nobody draws on. Strokes of one ink are one line there, so that thousands are soon drawn. */
export const BoardPicture = ({ data, ...size }: PictureSize & { data: BoardData }) => (
  <Paper box={data} {...size}>
    {runsOf(inPaintOrder(data.items), isSameInk).map((run, index) => (
      <Fragment key={index}>{runEl(run, data.w)}</Fragment>
    ))}
  </Paper>
);

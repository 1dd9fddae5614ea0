import { memo } from 'react';
import { G, Line, Rect, Text } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import { PAPER, PAPER_FONT } from '../kit/paper';
import type { MindData, MindNode } from '../records';
import { Paper, type PictureSize } from '../surface/Paper';
import { bubble, LINE_HEIGHT, TEXT_SIZE } from './bubbles';

const LINK = { stroke: '#8A7C70', strokeWidth: 4, strokeLinecap: 'round' } as const;
const WORDS = { fill: PAPER, fontFamily: PAPER_FONT, fontSize: TEXT_SIZE, fontWeight: '700' } as const;
/** How far below the middle of a line its letters stand. */
const BASELINE = 0.36 * TEXT_SIZE;

const Bubble = memo(({ node, selected }: { node: MindNode; selected: boolean }) => {
  const { lines, w, h } = bubble(node);
  const firstBaseline = node.y - ((lines.length - 1) * LINE_HEIGHT) / 2 + BASELINE;
  return (
    <G>
      <Rect
        x={node.x - w / 2}
        y={node.y - h / 2}
        width={w}
        height={h}
        rx={lines.length > 1 ? 26 : h / 2}
        fill={node.c}
        stroke={selected ? HUE.ink : PAPER}
        strokeWidth={selected ? 6 : 3}
      />
      {lines.map((line, index) => (
        <Text key={index} x={node.x} y={firstBaseline + index * LINE_HEIGHT} textAnchor="middle" {...WORDS}>
          {line}
        </Text>
      ))}
    </G>
  );
});

export function MindPicture({
  data,
  selected,
  ...size
}: PictureSize & { data: MindData; selected?: number | null }) {
  const byId = new Map(data.nodes.map((node) => [node.i, node]));
  return (
    <Paper box={data} {...size}>
      {data.links.map((link, index) => {
        const [from, to] = link.map((id) => byId.get(id));
        return from && to && <Line key={index} x1={from.x} y1={from.y} x2={to.x} y2={to.y} {...LINK} />;
      })}
      {data.nodes.map((node) => (
        <Bubble key={node.i} node={node} selected={node.i === selected} />
      ))}
    </Paper>
  );
}

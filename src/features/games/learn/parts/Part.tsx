import type { ReactNode } from 'react';
import { later } from '@/foundation/ui/later';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import type { Picking } from '../question/picking';
import type { PartKind, QuestionPart } from '../records';
import { ClockFace } from './ClockFace';
import { Coins } from './Coins';
import { Compass } from './Compass';
import { Base10 } from './math/Base10';
import { Gator } from './math/Gator';
import { Graph } from './math/Graph';
import { Groups } from './math/Groups';
import { Item } from './math/Item';
import { NumberLine } from './math/NumberLine';
import { Ribbons } from './math/Ribbons';
import { Stones } from './math/Stones';
import { TenFrames } from './math/TenFrames';
import { Pie } from './Pie';
import { Count, Emoji, Grid, Words } from './plain';

/** The shapes of all states and countries are fetched only once a question shows a map. */
const GeoMap = later(async () => (await import('../geo/GeoMap')).GeoMap, <NotLoaded />);

interface Around {
  /** The voice is reading this part. */
  lit: boolean;
  /** The question's id, where a screen reader says its words. */
  news?: string;
  picking: Picking;
}

/** Drawn anew for each question, since “What time is it?” is news again beside another clock. */
function words(part: QuestionPart<'text' | 'big' | 'story'>, { lit, news }: Around) {
  return <Words key={news} {...part} lit={lit} news={!!news} />;
}

const PARTS: { [Kind in PartKind]: (part: QuestionPart<Kind>, around: Around) => ReactNode } = {
  text: words,
  big: words,
  story: words,
  emoji: (part) => <Emoji {...part} />,
  count: (part) => <Count {...part} />,
  grid: (part) => <Grid {...part} />,
  clock: ({ h, m }) => <ClockFace h={h} m={m} />,
  coins: ({ coins }) => <Coins coins={coins} />,
  pie: ({ n, k2 }) => <Pie n={n} k={k2} />,
  compass: (part) => <Compass {...part} />,
  map: ({ map }, { picking }) => (
    <GeoMap {...picking} map={map} choices={picking.choices.map(({ region }) => region ?? '')} />
  ),
  frame: (part) => <TenFrames {...part} />,
  groups: (part) => <Groups {...part} />,
  line: (part) => <NumberLine {...part} />,
  base10: ({ tens, ones }) => <Base10 tens={tens} ones={ones} />,
  path: (part) => <Stones {...part} />,
  gator: (part) => <Gator {...part} />,
  bars: (part) => <Ribbons {...part} />,
  graph: (part) => <Graph {...part} />,
  item: (part) => <Item {...part} />,
};

/** A kind that only a newer server knows draws nothing. */
export function Part<Kind extends PartKind>({ part, ...around }: { part: QuestionPart<Kind> } & Around) {
  return Object.hasOwn(PARTS, part.k) ? PARTS[part.k](part, around) : null;
}

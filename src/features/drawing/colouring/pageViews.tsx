import { memo, useId, type ComponentProps, type ReactNode } from 'react';
import { ClipPath, Defs, G, Path } from 'react-native-svg';
import { shallow } from 'zustand/shallow';
import { HUE } from '@/foundation/ui/colors';
import { ROUND_LINE } from '../kit/paper';
import { pathOf } from '../kit/points';
import { runsOf } from '../kit/runs';
import type { ColourOp, CrayonOp } from '../records';
import { Paper, type PictureSize } from '../surface/Paper';
import { OUTLINE_WIDTH, outlinesOf, type ColouringPage } from './pages';
import { PAGE_BOX, type PageRegion } from './shapes';

/** Clip names hold for the whole document, so each picture begins its own with this. */
export const useClipPrefix = (): string => `c${useId().replace(/[^a-z\d]/gi, '')}r`;

export function Clip({ id, region }: { id: string; region: PageRegion }) {
  return (
    <ClipPath id={id}>
      <Path d={region.d} clipRule={region.rule} />
    </ClipPath>
  );
}

interface ClippedProps {
  clip: string;
  region: PageRegion;
  children: ReactNode;
}

/** A phone reads the clip rule from what is clipped, and a browser from the clip. */
const Clipped = ({ clip, region, children }: ClippedProps) => (
  <G clipPath={`url(#${clip})`} clipRule={region.rule}>
    {children}
  </G>
);

const CrayonLine = ({ ink, path }: { ink: Omit<CrayonOp, 'p'>; path: string }) => (
  <Path d={path} {...ROUND_LINE} stroke={ink.c} strokeWidth={ink.w} />
);

/** The stroke under the finger. */
export function Crayon({
  clip,
  region,
  ...line
}: Omit<ClippedProps, 'children'> & ComponentProps<typeof CrayonLine>) {
  return (
    <Clipped clip={clip} region={region}>
      <CrayonLine {...line} />
    </Clipped>
  );
}

interface PageProps {
  page: ColouringPage;
  prefix: string;
}

const Clips = memo(({ page, prefix }: PageProps) => (
  <Defs>
    {page.regions.map((region, index) => (
      <Clip key={index} id={prefix + index} region={region} />
    ))}
  </Defs>
));

const isSameRegion = (a: ColourOp, b: ColourOp) => 'p' in a && 'p' in b && a.r === b.r;
const isSameCrayon = (a: CrayonOp, b: CrayonOp) => a.c === b.c && a.w === b.w;

/** Strokes of one crayon, as one line. */
const Strokes = memo(
  ({ strokes }: { strokes: [CrayonOp, ...CrayonOp[]] }) => (
    <CrayonLine ink={strokes[0]} path={strokes.map(({ p }) => pathOf(p)).join('')} />
  ),
  (before, now) => shallow(before.strokes, now.strokes),
);

/** A fill, or the crayon strokes that were made one after the other in a region. */
function Run({ ops, page, prefix }: PageProps & { ops: [ColourOp, ...ColourOp[]] }) {
  const [first] = ops;
  const region = page.regions[first.r];
  if (!region) return null;
  if ('f' in first) return <Path d={region.d} fill={first.c} fillRule={region.rule} />;
  const crayons = runsOf(
    ops.filter((op) => 'p' in op),
    isSameCrayon,
  );
  return (
    <Clipped clip={prefix + first.r} region={region}>
      {crayons.map((strokes, index) => (
        <Strokes key={index} strokes={strokes} />
      ))}
    </Clipped>
  );
}

/**
 * The colouring so far. The clips are drawn only when a crayon stroke needs them, and strokes share what they can: with
 * a clip and a line for each, a full page would slow down every move of the finger.
 */
export const Colours = memo(({ ops, ...onPage }: PageProps & { ops: readonly ColourOp[] }) => (
  <>
    {ops.some((op) => 'p' in op) && <Clips {...onPage} />}
    {runsOf(ops, isSameRegion).map((run, index) => (
      <Run key={index} ops={run} {...onPage} />
    ))}
  </>
));

export const Outline = memo(({ page }: { page: ColouringPage }) => (
  <G {...ROUND_LINE} stroke={HUE.ink} strokeWidth={OUTLINE_WIDTH}>
    {outlinesOf(page).map((d, index) => (
      <Path key={index} d={d} />
    ))}
  </G>
));

interface PictureProps extends PictureSize {
  page: ColouringPage;
  ops?: readonly ColourOp[];
}

export function ColorPicture({ page, ops = [], ...size }: PictureProps) {
  const prefix = useClipPrefix();
  return (
    <Paper box={PAGE_BOX} {...size}>
      <Colours page={page} ops={ops} prefix={prefix} />
      <Outline page={page} />
    </Paper>
  );
}

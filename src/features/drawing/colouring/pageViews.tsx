import { memo, useId } from 'react';
import { ClipPath, Defs, G, Path } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import { ROUND_LINE } from '../kit/paper';
import { pathOf } from '../kit/points';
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

interface CrayonProps {
  ink: Omit<CrayonOp, 'p'>;
  path: string;
  clip: string;
  region: PageRegion;
}

/** A phone reads the clip rule from what is clipped, and a browser from the clip. */
export function Crayon({ ink, path, clip, region }: CrayonProps) {
  return (
    <G clipPath={`url(#${clip})`} clipRule={region.rule}>
      <Path d={path} {...ROUND_LINE} stroke={ink.c} strokeWidth={ink.w} />
    </G>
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

const OpView = memo(({ op, page, prefix }: PageProps & { op: ColourOp }) => {
  const region = page.regions[op.r];
  if (!region) return null;
  if ('f' in op) return <Path d={region.d} fill={op.c} fillRule={region.rule} />;
  return <Crayon ink={op} path={pathOf(op.p)} clip={prefix + op.r} region={region} />;
});

/** The colouring so far. The clips are drawn only when a crayon stroke needs them. */
export function Colours({ ops, ...onPage }: PageProps & { ops: readonly ColourOp[] }) {
  return (
    <>
      {ops.some((op) => 'p' in op) && <Clips {...onPage} />}
      {ops.map((op, index) => (
        <OpView key={index} op={op} {...onPage} />
      ))}
    </>
  );
}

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

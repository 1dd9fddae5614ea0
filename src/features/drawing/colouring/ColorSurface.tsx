import { useCallback } from 'react';
import { Defs } from 'react-native-svg';
import type { Point } from '../kit/points';
import type { ColourOp, CrayonOp } from '../records';
import type { StrokePart } from '../surface/Live';
import type { Pen } from '../surface/recorder';
import { Surface, type SurfaceProps } from '../surface/Surface';
import { regionAt, type ColouringPage } from './pages';
import { Clip, Colours, Crayon, Outline, useClipPrefix } from './pageViews';
import { PAGE_BOX } from './shapes';

type Ink = Omit<CrayonOp, 'p'>;

interface Props extends Omit<SurfaceProps, 'box' | 'over'> {
  page: ColouringPage;
  ops: readonly ColourOp[];
  color: string;
  size: number;
  /** A tap fills its region. Otherwise the finger is a crayon that stays in the region where it landed. */
  fill: boolean;
  onAdd: (op: ColourOp) => void;
}

export function ColorSurface({ page, ops, color, size, fill, onAdd, ...surface }: Props) {
  const prefix = useClipPrefix();

  function down(point: Point): Pen<Ink> | undefined {
    const r = regionAt(page, ...point);
    if (r >= 0 && fill) onAdd({ r, c: color, f: 1 });
    return r >= 0 && !fill ? { ink: { r, c: color, w: size }, width: size } : undefined;
  }

  const drawPart = useCallback(
    ({ ink, part, path }: StrokePart<Ink>) => {
      const region = page.regions[ink.r];
      if (!region) return null;
      return (
        <>
          <Defs>
            <Clip id={prefix + part} region={region} />
          </Defs>
          <Crayon ink={ink} path={path} clip={prefix + part} region={region} />
        </>
      );
    },
    [page, prefix],
  );

  return (
    <Surface
      {...surface}
      box={PAGE_BOX}
      label="Colouring page"
      onDown={down}
      onStroke={onAdd}
      draw={drawPart}
      over={<Outline page={page} />}
    >
      <Colours page={page} ops={ops} prefix={prefix} />
    </Surface>
  );
}

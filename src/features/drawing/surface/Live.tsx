import { memo, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { useStore, type StoreApi } from 'zustand';
import type { Box, Points } from '../records';
import type { BoardFit } from './fit';
import { Window } from './Paper';
import type { PlacedBox } from './pieces';
import type { LiveFrame } from './recorder';

/** One of the two parts of a stroke under the finger: "done" is frozen, and "live" is its moving end. */
export interface StrokePart<Ink> {
  ink: Ink;
  part: 'done' | 'live';
  path: string;
  /** The two corners, if it is a shape. */
  corners?: Points;
}

export interface LiveLook<Ink> {
  /** It must stay the same function from frame to frame. */
  draw: (part: StrokePart<Ink>) => ReactNode;
  opacityOf?: (ink: Ink) => number;
}

interface Placed {
  fit: BoardFit;
  children: ReactNode;
}

/** Lies over the whole area, in the paper's coordinates. */
export function Layer({ fit, box, children }: Placed & { box: Box }) {
  return (
    <View style={StyleSheet.absoluteFill}>
      <Window box={box} width={fit.aw} height={fit.ah}>
        {children}
      </Window>
    </View>
  );
}

/** Shows one box of the paper, in a view no bigger than that box. */
function Piece({ fit: { sc, ox, oy }, box: { x, y, w, h }, children }: Placed & { box: PlacedBox }) {
  return (
    <View style={[s.piece, { left: ox + x * sc, top: oy + y * sc }]}>
      <Svg width={w * sc} height={h * sc} viewBox={`${x} ${y} ${w} ${h}`}>
        {children}
      </Svg>
    </View>
  );
}

interface Props<Ink> extends LiveLook<Ink> {
  frames: StoreApi<LiveFrame<Ink> | null>;
  fit: BoardFit;
  box: Box;
}

type FrozenProps<Ink> = Pick<Props<Ink>, 'fit' | 'box' | 'draw'> & { ink: Ink; path: string };

function FrozenPart<Ink>({ fit, box, draw, ink, path }: FrozenProps<Ink>) {
  return (
    <Layer fit={fit} box={box}>
      {draw({ ink, part: 'done', path })}
    </Layer>
  );
}

const Frozen = memo(FrozenPart) as typeof FrozenPart;

/** The stroke under the finger. It follows the frames by itself, so nothing else is redrawn for them. */
export function Live<Ink>({ frames, fit, box, draw, opacityOf }: Props<Ink>) {
  const frame = useStore(frames);
  if (!frame) return null;
  const { ink, frozen, piece, shape } = frame;
  // Both parts fade as one image, or a marker would be darker where they meet.
  const opacity = opacityOf?.(ink) ?? 1;
  return (
    <View
      needsOffscreenAlphaCompositing={opacity < 1}
      style={[StyleSheet.absoluteFill, OWN_LAYER, { opacity }]}
    >
      {!!frozen && <Frozen fit={fit} box={box} draw={draw} ink={ink} path={frozen} />}
      <Piece fit={fit} box={piece.box}>
        {draw({ ink, part: 'live', path: piece.path, corners: shape ? piece.points : undefined })}
      </Piece>
    </View>
  );
}

/** A browser would otherwise paint everything under the stroke again in each frame. */
const OWN_LAYER: object = Platform.OS === 'web' ? { willChange: 'transform' } : {};

const s = StyleSheet.create({ piece: { position: 'absolute' } });

import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { PAPER } from '../kit/paper';
import type { Box } from '../records';

export interface PictureSize {
  width: number;
  height: number;
}

interface Props extends PictureSize {
  box: Box;
  children: ReactNode;
}

/** A vector drawing that shows the whole box, centred at the largest size that fits. */
export function Window({ box, width, height, children }: Props) {
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${box.w} ${box.h}`} style={s.whole}>
      {children}
    </Svg>
  );
}

/** The same on white. */
export function Paper({ children, ...window }: Props) {
  return (
    <Window {...window}>
      <Rect width={window.box.w} height={window.box.h} fill={PAPER} />
      {children}
    </Window>
  );
}

const s = StyleSheet.create({
  /** As a layer of its own, a browser keeps it whole, and needn't go through thousands of lines in each frame. */
  whole: { position: 'relative', zIndex: 0 },
});

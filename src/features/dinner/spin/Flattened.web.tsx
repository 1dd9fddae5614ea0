import Svg from 'react-native-svg';
import type { FlattenedProps } from './Flattened.types';

/** A browser makes the picture by itself when the drawing starts to turn, and keeps it sharp. */
export function Flattened({ size, viewBox, children }: FlattenedProps) {
  return (
    <Svg width={size} height={size} viewBox={viewBox}>
      {children}
    </Svg>
  );
}

import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Curve } from './easing';

export interface GlideProps {
  /** A turn is in degrees, a slide in pixels. */
  what: 'rotate' | 'rotateY' | 'translateY' | 'opacity';
  /** When this changes, the view glides to it from the previous value. */
  to: number;
  /** If given, the view glides from this value as soon as it shows. Otherwise it starts at rest. */
  from?: number;
  ms: number;
  curve: Curve;
  /** Not called for a glide that was cut short. */
  onEnd?: () => void;
  /** What a screen reader calls it, as a picture. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The viewing distance for a `rotateY` flip. */
export const PERSPECTIVE = 600;

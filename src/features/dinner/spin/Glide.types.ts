import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Curve } from './easing';

export interface GlideProps {
  /** A turn is in degrees, a slide in pixels. */
  what: 'rotate' | 'rotateY' | 'translateY' | 'opacity';
  /** Each new value is glided to from the one before. */
  to: number;
  /** Glides from here as soon as it shows. Without it, it starts at rest. */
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

/** How far from the eye a view is that turns about its upright axis. */
export const PERSPECTIVE = 600;

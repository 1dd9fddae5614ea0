import type { ReactNode } from 'react';

export interface FlattenedProps {
  size: number;
  viewBox: string;
  /** What an `Svg` takes. It must not change: give another drawing another key. */
  children: ReactNode;
}

import type { ViewProps } from 'react-native';

export interface FadeInProps extends ViewProps {
  ms?: number;
  /** Keeps it unseen, and the fade from starting. */
  waiting?: boolean;
}

export const QUICK_FADE_MS = 150;

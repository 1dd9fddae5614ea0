import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';

/** A text that can be pressed and does nothing else, for a screen that draws hundreds of buttons at once. */
export interface TextButtonProps {
  /** What a screen reader says. */
  label: string;
  onPress: () => void;
  style: TextStyle;
  children: ReactNode;
}

import { StyleSheet } from 'react-native';
import { unstable_createElement as domElement } from 'react-native-web';
import type { TextButtonProps } from './TextButton.types';

/** A bare element. A `Text` would set up measuring and touch handling for each one. */
export function TextButton({ label, onPress, style, children }: TextButtonProps) {
  return domElement('button', { 'aria-label': label, onClick: onPress, style: [s.bare, style], children });
}

const s = StyleSheet.create({
  bare: {
    padding: 0,
    borderWidth: 0,
    backgroundColor: 'transparent',
    fontFamily: 'System',
    cursor: 'pointer',
  },
});

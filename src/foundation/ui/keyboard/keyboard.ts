import { AccessibilityInfo } from 'react-native';
import type { Keyboard } from './keyboard.types';

const nothing = () => {};

export const keyboard: Keyboard = {
  form: {},
  submitButton: {},
  enterMovesOn: {},
  spacePresses: () => ({}),
  listen: () => nothing,
  focus(_scroller, heading) {
    if (heading?.current) AccessibilityInfo.sendAccessibilityEvent(heading.current, 'focus');
  },
  remember: () => nothing,
};

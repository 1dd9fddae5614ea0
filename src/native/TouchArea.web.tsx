import { useEffect } from 'react';
import { View } from 'react-native';
import { clickWithEachFinger } from './overlappingTaps.web';
import type { TouchAreaProps } from './TouchArea.types';

/** In a browser, using the mouse or the keyboard counts as a touch too. */
const SIGNS_OF_LIFE = ['pointerdown', 'keydown', 'wheel'];

export function TouchArea({ onTouched, ...view }: TouchAreaProps) {
  useEffect(() => {
    const listening = new AbortController();
    for (const type of SIGNS_OF_LIFE) {
      document.addEventListener(type, () => onTouched(), {
        capture: true,
        passive: true,
        signal: listening.signal,
      });
    }
    return () => listening.abort();
  }, [onTouched]);
  useEffect(clickWithEachFinger, []);
  return <View {...view} />;
}

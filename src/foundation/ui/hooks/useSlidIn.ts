import { useId } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { DOUBLE_TAP_MS } from './usePress';

/** How far apart the two taps of a pair may land. Rows are higher than this. */
const FINGER = 20;

let lastTap: { control: string; x: number; y: number; at: number } | undefined;

/** Gives the test of whether a tap is the second of a pair, whose first made the caller slide under the finger. */
export function useSlidIn(): (tap: GestureResponderEvent | undefined) => boolean {
  const control = useId();
  return (tap) => {
    const { pageX: x, pageY: y } = tap?.nativeEvent ?? {};
    // A press by a key or a screen reader has no place.
    if (!x || !y) return false;
    const at = performance.now();
    const first = lastTap;
    const paired = !!first && at - first.at < DOUBLE_TAP_MS && Math.hypot(x - first.x, y - first.y) < FINGER;
    if (paired && first.control !== control) return true;
    lastTap = { control, x, y, at };
    return false;
  };
}

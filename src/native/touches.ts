import type { GestureResponderEvent } from 'react-native';
import type { FingerEvent } from './fingers.types';

export const fingerListeners = new Set<(event: FingerEvent) => void>();

/** Only a view can see touches, so `TouchArea` hands them in here. */
export function tellFingers(phase: FingerEvent['phase'], { nativeEvent }: GestureResponderEvent): void {
  const { pageX: x, pageY: y, touches } = nativeEvent;
  for (const listener of fingerListeners) listener({ phase, x, y, count: touches.length });
}

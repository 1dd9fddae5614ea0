import type { GestureResponderEvent } from 'react-native';
import type { FingerEvent, OnFingers } from './fingers.types';

const listeners = new Set<(event: FingerEvent) => void>();

export const onFingers: OnFingers = (listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Only a view can see touches, so `TouchArea` hands them in here. */
export function tellFingers(phase: FingerEvent['phase'], { nativeEvent }: GestureResponderEvent): void {
  const { pageX: x, pageY: y, touches } = nativeEvent;
  for (const listener of listeners) listener({ phase, x, y, count: touches.length });
}

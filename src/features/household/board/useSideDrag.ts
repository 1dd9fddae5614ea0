import { useState } from 'react';
import { Animated, PanResponder } from 'react-native';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { startsDrag } from './moves';

interface Listeners {
  onLift: (lifted: boolean) => void;
  onDrop: (dx: number) => void;
}

/** Lets a view follow the finger sideways. It moves through `x`, so nothing else is redrawn on the way. */
export function useSideDrag(listeners: Listeners) {
  const onLift = useStable(listeners.onLift);
  const onDrop = useStable(listeners.onDrop);
  const [drag] = useState(() => createSideDrag({ onLift, onDrop }));
  return drag;
}

function createSideDrag({ onLift, onDrop }: Listeners) {
  const x = new Animated.Value(0);
  /** How far the finger had come when the drag began; the gesture counts from there. */
  let headStart = 0;
  let dragging = false;

  function letGo() {
    onLift(false);
    Animated.spring(x, { toValue: 0, useNativeDriver: false }).start();
    // A browser follows the mouse's release with a click, which is no tap.
    setTimeout(() => (dragging = false));
  }

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture(_, { dx, dy }) {
      if (!dragging) headStart = dx;
      return startsDrag(dx, dy);
    },
    onPanResponderGrant() {
      dragging = true;
      onLift(true);
      x.setValue(headStart);
    },
    onPanResponderMove: (_, { dx }) => x.setValue(headStart + dx),
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease(_, { dx }) {
      letGo();
      onDrop(headStart + dx);
    },
    onPanResponderTerminate: letGo,
  });

  return { x, panHandlers, isDragging: () => dragging };
}

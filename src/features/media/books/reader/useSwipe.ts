import { useState } from 'react';
import { PanResponder } from 'react-native';
import { useNoEdgeSwipe } from '@/foundation/ui/edgeSwipe';
import { useStable } from '@/foundation/ui/hooks/useStable';
import type { Step } from './useReading';

const TAKEN_AFTER = 24;
const TURNS_AFTER = 80;
/** How much further across than up or down a drag must go, so that long pages still scroll. */
const SIDEWAYS = 1.5;

/** Handlers that turn a page on a sideways swipe. */
export function useSwipe(onTurn: (step: Step) => void) {
  useNoEdgeSwipe();
  const turn = useStable(onTurn);
  const [{ panHandlers }] = useState(() => {
    /** How far the finger had moved before the gesture was claimed. `dx` restarts from 0 at that point. */
    let headStart = 0;
    let taken = false;
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture(_, { dx, dy }) {
        if (!taken) headStart = dx;
        return Math.abs(dx) > TAKEN_AFTER && Math.abs(dx) > SIDEWAYS * Math.abs(dy);
      },
      onPanResponderGrant: () => void (taken = true),
      onPanResponderTerminationRequest: () => false,
      onPanResponderTerminate: () => void (taken = false),
      onPanResponderRelease(_, { dx }) {
        taken = false;
        const across = headStart + dx;
        if (Math.abs(across) > TURNS_AFTER) turn(across < 0 ? 1 : -1);
      },
    });
  });
  return panHandlers;
}

import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** The system's setting as it was when the view first showed. */
export function useReduceMotion(): boolean {
  const [reduced, setReduced] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => {
      // If the setting can't be read, it counts as off.
    });
  }, []);
  return reduced;
}

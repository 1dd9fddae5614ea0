import { createContext, use, useEffect, useRef, type RefObject } from 'react';

export const FocusContext = createContext(true);

/** False while another screen lies on top of the caller's. App-wide layers are always in focus. */
export const useFocused = (): boolean => use(FocusContext);

/** The same for work that takes its time, which can ask at its end whether the screen was left meanwhile. */
export function useFocusedNow(): Readonly<RefObject<boolean>> {
  const focused = useFocused();
  const now = useRef(false);
  useEffect(() => {
    now.current = focused;
    return () => void (now.current = false);
  }, [focused]);
  return now;
}

import { createContext, use, useEffect, useReducer, type ReactNode } from 'react';
import { useNavigation } from 'expo-router';

const CountContext = createContext<(by: 1 | -1) => void>(() => {});

/** Wraps each screen. On an iPhone a swipe from the left edge leaves it, unless the finger has other work there. */
export function EdgeSwipe({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  // Undefined until the first one: most screens never have any, and each change of the options redraws the stack.
  const [surfaces, count] = useReducer((all: number | undefined, by: 1 | -1) => (all ?? 0) + by, undefined);
  useEffect(() => {
    if (surfaces !== undefined) navigation.setOptions({ gestureEnabled: surfaces === 0 });
  }, [navigation, surfaces]);
  return <CountContext value={count}>{children}</CountContext>;
}

/** For what is drawn on or dragged: keeps that swipe off the screen for as long as the caller is mounted. */
export function useNoEdgeSwipe(): void {
  const count = use(CountContext);
  useEffect(() => {
    count(1);
    return () => count(-1);
  }, [count]);
}

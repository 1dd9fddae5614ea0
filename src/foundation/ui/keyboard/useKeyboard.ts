import { useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import type { ScrollView, View } from 'react-native';
import { useFocused } from '../hooks/useFocused';
import { useStable } from '../hooks/useStable';
import { keyboard } from './keyboard';

/** Returns the ref for a view that takes typed keys. `take` says whether the key was one of its own. */
export function useKeys(take: (key: string) => boolean): RefObject<View | null> {
  const view = useRef<View>(null);
  const newest = useStable(take);
  useEffect(() => keyboard.listen(view, newest), [newest]);
  return view;
}

/** Whenever the caller's screen comes on top, the keys scroll this view. */
export function useScrollsByKey(scroller: RefObject<ScrollView | null>): void {
  const onTop = useFocused();
  useLayoutEffect(() => {
    if (onTop) keyboard.focus(scroller);
  }, [onTop, scroller]);
}

/** When the caller closes, the focus returns to where it was before the caller opened. */
export function useGivesFocusBack(): void {
  const [giveBack] = useState(keyboard.remember);
  useLayoutEffect(() => giveBack, [giveBack]);
}

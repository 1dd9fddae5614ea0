import { useCallback, useState } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

/**
 * A view's measured size, 0 by 0 at first. It is kept while the view is hidden under another screen.
 * A view that is also given the ref is measured before its first paint.
 */
export function useSize() {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const note = useCallback((width: number, height: number) => {
    if (width > 0) setSize((old) => (old.width === width && old.height === height ? old : { width, height }));
  }, []);
  const onLayout = useCallback(
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => note(layout.width, layout.height),
    [note],
  );
  const ref = useCallback(
    (view: View | null) => {
      if (view) note(view.offsetWidth, view.offsetHeight);
    },
    [note],
  );
  return [size, onLayout, ref] as const;
}

/** As `useSize`, for a view whose height does not matter. A change of height then redraws nothing. */
export function useMeasuredWidth() {
  const [width, setWidth] = useState(0);
  const onLayout = useCallback(({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > 0) setWidth(layout.width);
  }, []);
  return { width, onLayout };
}

import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** A view's measured size, 0 by 0 at first. It is kept while the view is hidden under another screen. */
export function useSize() {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const onLayout = useCallback(({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    if (width > 0) setSize((old) => (old.width === width && old.height === height ? old : { width, height }));
  }, []);
  return [size, onLayout] as const;
}

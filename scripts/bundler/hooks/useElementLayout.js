// `onLayout` in the browser. react-native-web's own hook gives each event a getter for its element. Chromium keeps
// one such getter with the events' hidden class, and through it a whole screen that has long been closed.
import { useLayoutEffect } from 'react';
import UIManager from 'react-native-web/dist/exports/UIManager';

const handlers = new WeakMap();

function report({ target }) {
  UIManager.measure(target, (x, y, width, height, left, top) => {
    const layout = { x, y, width, height, left, top };
    handlers.get(target)?.({ nativeEvent: { layout, target }, timeStamp: Date.now() });
  });
}

const observer = new ResizeObserver((resized) => resized.forEach(report));

export default function useElementLayout(ref, onLayout) {
  const wanted = !!onLayout;

  useLayoutEffect(() => {
    if (ref.current && onLayout) handlers.set(ref.current, onLayout);
  }, [ref, onLayout]);

  useLayoutEffect(() => {
    const element = ref.current;
    if (!element || !wanted) return;
    observer.observe(element);
    return () => observer.unobserve(element);
  }, [ref, wanted]);
}

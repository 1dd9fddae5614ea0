import { useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { create } from 'zustand';
import { useFocused } from '../hooks/useFocused';
import { zIndexOf, type Layer } from './layers';
import { Portal, PortalHost } from './Portal';

const useModalCount = create(() => 0);

interface Props {
  layer: Layer;
  /** Takes every touch, and keeps keyboards and screen readers off the screens below. */
  modal?: boolean;
  /** Lays the children out within the whole window. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Floats above the screens at its layer, wherever it is mounted. Touches beside its children pass through.
 * One that belongs to a screen hides, with its state kept, while another screen is on top.
 */
export function Overlay({ layer, modal, style, children }: Props) {
  const focused = useFocused();

  useLayoutEffect(() => {
    if (!modal || !focused) return;
    useModalCount.setState((count) => count + 1);
    return () => useModalCount.setState((count) => count - 1);
  }, [modal, focused]);

  return (
    <Portal>
      <View
        style={[
          StyleSheet.absoluteFill,
          modal ? s.solid : s.seeThrough,
          { zIndex: zIndexOf(layer) },
          style,
          !focused && s.hidden,
        ]}
      >
        {children}
      </View>
    </Portal>
  );
}

/** Wraps the whole app, once. */
export function OverlayHost({ children }: { children: ReactNode }) {
  return <PortalHost covered={useModalCount((count) => count > 0)}>{children}</PortalHost>;
}

const s = StyleSheet.create({
  solid: { pointerEvents: 'auto' },
  seeThrough: { pointerEvents: 'box-none' },
  hidden: { display: 'none' },
});

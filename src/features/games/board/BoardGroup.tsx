import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Group } from '@/foundation/ui/layout';

interface Props {
  label: string;
  disabled?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Disables a board as a whole. Disabling its many buttons one by one would redraw them all at every change of
 * turn. A key or a screen reader can still press one, so the board's own handler has to check as well.
 */
export function BoardGroup({ label, disabled, style, children }: Props) {
  return (
    <Group aria-label={label} aria-disabled={disabled} style={style}>
      {children}
      {/* An overlay is used because `pointerEvents` would make a browser restyle every square. */}
      {disabled && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </Group>
  );
}

import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';

export interface TapProps extends Omit<PressableProps, 'style' | 'children' | 'onPress'> {
  onPress?: () => unknown;
  /** What a screen reader says, where the children don't. */
  label?: string;
  /** Makes it a toggle, tab, radio button or checkbox that is on or off. */
  on?: boolean;
  pressedOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** Anything that can be pressed: a button to screen readers, dimmed under the finger. */
export function Tap({ onPress, label, on, pressedOpacity = 0.7, role = 'button', style, ...rest }: TapProps) {
  return (
    <Pressable
      role={role}
      aria-label={label}
      {...stateProps(role, on)}
      onPress={() => onPress?.()}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
      {...rest}
    />
  );
}

/** Browsers have one attribute per role for "on"; phones call a lit button selected. */
function stateProps(role: TapProps['role'], on: boolean | undefined) {
  if (on === undefined) return {};
  if (role === 'button') return { accessibilityState: { selected: on }, 'aria-pressed': on };
  return role === 'tab' ? { 'aria-selected': on } : { 'aria-checked': on };
}

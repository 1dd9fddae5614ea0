import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { usePress, type PressRules } from './hooks/usePress';
import { useSlidIn } from './hooks/useSlidIn';
import { keyboard } from './keyboard/keyboard';

export interface TapProps extends Omit<PressableProps, 'style' | 'children' | 'onPress'>, PressRules {
  /** Return the work's promise: further presses are ignored until it has ended. */
  onPress?: () => unknown;
  /** What a screen reader says, where the children don't. */
  label?: string;
  /** Makes it a toggle, tab, radio button or checkbox that is on or off. Those are `rapid` by default. */
  on?: boolean;
  /** Enter in the last field before it presses it. */
  submits?: boolean;
  /** Its row leaves at a tap. The row that takes its place then ignores the second tap of a pair. */
  slides?: boolean;
  pressedOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** Anything that can be pressed: a button to screen readers, dimmed under the finger. */
export function Tap(props: TapProps) {
  const { onPress, label, on, rapid = on !== undefined, spends, submits, slides, ...look } = props;
  const { pressedOpacity = 0.7, role = 'button', style, ...rest } = look;
  const { press, working } = usePress(onPress, { rapid, spends });
  const slidIn = useSlidIn();
  return (
    <Pressable
      role={role}
      aria-label={label}
      {...stateProps(role, on)}
      aria-busy={working || undefined}
      {...(submits && keyboard.submitButton)}
      {...(role !== 'button' && !rest.disabled && keyboard.spacePresses(press))}
      onPress={(tap) => (slides && slidIn(tap)) || press()}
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

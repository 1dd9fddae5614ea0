import { createContext, createElement, use, type ComponentType } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface HeaderEndProps {
  box?: StyleProp<ViewStyle>;
  text?: StyleProp<TextStyle>;
}

/** The root layout puts the help button here. */
export const HeaderEndView = createContext<ComponentType<HeaderEndProps> | null>(null);

/** What every header ends with. A screen with a frame of its own draws it too, in that frame's look. */
export function HeaderEnd(props: HeaderEndProps) {
  const view = use(HeaderEndView);
  return view && createElement(view, props);
}

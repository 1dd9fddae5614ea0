declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** Makes a DOM element that takes React Native's styles. */
  export function unstable_createElement(tag: string, props: object): ReactElement;
}
